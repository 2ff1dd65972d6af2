import { registerRootComponent } from 'expo';
import { WrappedApp } from '@/root/start/WrappedApp';

registerRootComponent(WrappedApp);
