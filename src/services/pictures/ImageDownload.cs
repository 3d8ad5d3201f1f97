using System.Collections;

/// <summary>A picture on its way from its address, in several attempts. Yield it to wait for the end.</summary>
public sealed class ImageDownload : IEnumerator, IDisposable
{
    private readonly string url;
    private readonly int timeout;
    private readonly DownloadType downloadType;
    private int retryCount;
    private bool hasCompleted;
    private bool alreadyDisposed;
    private EngineWebRequest? www;

    /// <param name="retryCount">All attempts, the first included.</param>
    public ImageDownload(string url, int timeout, int retryCount, DownloadType downloadType)
    {
        (this.url, this.timeout, this.retryCount, this.downloadType) = (url, timeout, retryCount, downloadType);
        Try();
    }

    public enum DownloadType
    {
        WebRequest = 0,

        /// <summary>The answer is read as a picture at once.</summary>
        TextureRequest = 1,
    }

    /// <summary>The last attempt, successful or not.</summary>
    public EngineWebRequest EngineWebRequest
    {
        get
        {
            ObjectDisposedException.ThrowIf(alreadyDisposed, this);
            return hasCompleted ? www! : throw new InvalidOperationException("The request has not completed yet.");
        }
    }

    object? IEnumerator.Current => null;

    public bool MoveNext() => !alreadyDisposed && !hasCompleted;

    public void Reset() => ObjectDisposedException.ThrowIf(alreadyDisposed, this);

    public void Dispose()
    {
        alreadyDisposed = true;
        www?.Dispose();
    }

    private void Try()
    {
        www?.Dispose();
        www = EngineWebRequest.Get(url, Math.Max(1, timeout), downloadType == DownloadType.TextureRequest);
        www.Completed += Ended;
        if (www.IsDone)
            Ended(www);
    }

    private void Ended(EngineWebRequest request)
    {
        if (alreadyDisposed || request != www)
            return;
        if (request.Error.Length > 0 && --retryCount > 0)
            Try();
        else
            hasCompleted = true;
    }
}
