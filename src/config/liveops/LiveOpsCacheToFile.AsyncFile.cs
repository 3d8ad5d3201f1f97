namespace Jorn.V1_1.LiveOpsFramework;

public sealed partial class LiveOpsCacheToFile
{
    /// <summary>Does the work on one file in the order of the calls, off the main thread. A failure concerns only its own call.</summary>
    public sealed class AsyncFile(string filePath)
    {
        private readonly Lock _gate = new();
        private Task _currentFileTask = Task.CompletedTask;

        public string FilePath => filePath;

        public Task Write(string contents) => Enqueue<object?>(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(filePath)!);
            FileIOHelper.WriteFile(filePath, contents);
            return null;
        });

        /// <summary>Null where there is no file.</summary>
        public Task<string?> Read() => Enqueue(() => File.Exists(filePath) ? FileIOHelper.ReadFileAsString(filePath) : null);

        public Task Delete() => Enqueue<object?>(() =>
        {
            if (File.Exists(filePath))
                File.Delete(filePath);
            return null;
        });

        private Task<T> Enqueue<T>(Func<T> work)
        {
            // Job threads read while the main thread writes.
            lock (_gate)
            {
                var next = _currentFileTask.ContinueWith(_ => work(), TaskScheduler.Default);
                _currentFileTask = next;
                return next;
            }
        }
    }
}
