/// <summary>
/// Starts the live-ops download, resolving the system only when the step runs.
/// </summary>
public sealed class SSBeginLiveOpsDownload(Func<ILiveOpsSystem> liveOpsSystem) : InstantStep
{
    protected override void Run() => liveOpsSystem().StartDownloadData(false);
}
