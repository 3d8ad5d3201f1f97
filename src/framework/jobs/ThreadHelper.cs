namespace Kivu.Utils.Threading;

public static class ThreadHelper
{
    public static Thread StartProcessingThread(string name, ThreadStart threadStart, ThreadPriority priority = ThreadPriority.Normal,
        bool isBackground = true, bool start = true)
    {
        var thread = new Thread(threadStart) { Name = name, IsBackground = isBackground, Priority = priority };
        if (start)
            thread.Start();
        return thread;
    }
}
