/** Where `uploadToS3` gets a place for a video. With a task it joins what that has already, such as its sound. */
export function videoEndpoints(taskId?: string | null) {
  const task = taskId ? `?task_id=${encodeURIComponent(taskId)}` : '';
  return {
    endpoint: `/s3_upload_url/${task}`,
    multiPartEndpoints: {
      preSignEndpoint: `/presign_multi_part_upload_urls/${task}`,
      completeEndpoint: '/complete_multi_part_upload/',
    },
  };
}
