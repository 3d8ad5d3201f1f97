namespace Halcyra.Networking;

/// <summary>The course of a download. Calls may come on a worker thread.</summary>
public interface IDownloadEvents
{
    /// <summary>The size is −1 when the server does not tell it.</summary>
    void OnStart(string url, long expectedSize);

    void OnComplete();

    void OnCancel();

    void OnFailed(Exception? error);
}

public interface IDataReceiver : IDownloadEvents
{
    /// <summary>The array is used again as soon as the call returns.</summary>
    void OnDataReceived(byte[] data, int bytesToRead);
}

public interface IDownloadTrackerEvents : IDownloadEvents
{
    /// <summary>The share received goes from 0 to 1.</summary>
    void OnActive(ulong totalBytesReceived, float percentComplete);

    void OnPaused();
}

public interface IDownloadClient
{
    void Cancel();

    /// <summary>Holds the transfer after the piece that is under way.</summary>
    void Pause(bool pause);
}
