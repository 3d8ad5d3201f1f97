namespace Jorn.V1_1;

/// <summary>Would tell how smoothly the game runs. The shipped game measures nothing.</summary>
public class PerfLogger : Component
{
    /// <summary>In seconds.</summary>
    public float timeBetweenLogs = 30;
    public bool logToConsole = true;

    public static PerfLogger? Inst { get; protected set; }

    public virtual void Log(LogEntry entry)
    {
    }

    /// <summary>Sizes are in bytes, and absent where nobody measured them.</summary>
    public class LogEntry
    {
        public float mainFps;
        public float medianFps;
        public float meanFps;
        public long? platformRealMemory;
        public long? monoHeapSize;
        public long? engineHeapSize;
        public long? audioMemory;
        public long? textureMemory;
        public long? animationMemory;
        public long? meshMemory;
        public int durationInFrames;
        public float durationInSeconds;
    }
}
