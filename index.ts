import { registerRootComponent } from 'expo';
import { WrappedApp } from '@/app/root/start/WrappedApp';

registerRootComponent(WrappedApp);
