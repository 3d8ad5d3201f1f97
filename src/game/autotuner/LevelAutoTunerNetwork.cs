/// <summary>Asks the backend for tunings and tells it how games went. The answer to either is tunings.</summary>
public sealed class LevelAutoTunerNetwork : ILevelAutoTunerNetwork
{
    private static readonly Lazy<LevelAutoTunerNetwork> Shared = new(static () => new LevelAutoTunerNetwork());

    public static LevelAutoTunerNetwork Inst => Shared.Value;

    /// <summary>
    /// Looked up anew at each use, so the network service must be registered before the first
    /// request, not before this class is created.
    /// </summary>
    private static IIntegratedNetwork Network => Locator.Inst.GetRequiredService<IIntegratedNetwork>();

    public void GetAll(Action<LevelAutoTunerLevelModel[]?> callback) => Ask(static tunings => tunings.GetAll(), callback);

    public void Get(string tuningSet, int track, int levelRangeStart, int levelRangeEnd, Action<LevelAutoTunerLevelModel[]?> callback) =>
        Ask(tunings => tunings.Get(tuningSet, track, levelRangeStart, levelRangeEnd), callback);

    /// <summary>
    /// Unlike the two queries, this does not go through Guard.Run, so an exception from starting
    /// the request reaches the caller. LevelAutoTunerGameResultsReporter relies on that and catches
    /// it in its own Post.
    /// </summary>
    public void Post(LevelAutoTunerGameResultsModel model, Action<LevelAutoTunerLevelModel[]?> callback) =>
        Send(Network.Api<lorvane.lat.gameResult>().Post(model), callback);

    private static void Ask(Func<lorvane.lat.tunings, IEndpointExecutor<LevelAutoTunerLevelModel[]>> request, Action<LevelAutoTunerLevelModel[]?> callback) =>
        Guard.Run(() => Send(request(Network.Api<lorvane.lat.tunings>()), callback));

    /// <summary>
    /// Shared end of all three requests. A failed answer is logged and handed to the callback as
    /// null, so the callback hears of failure too, but cannot tell its cause. Callers must accept
    /// null.
    /// </summary>
    private static void Send(IEndpointExecutor<LevelAutoTunerLevelModel[]> request, Action<LevelAutoTunerLevelModel[]?> callback) => request.Call(answer =>
    {
        Log.Warning(answer.Success
            ? answer.ResponseString ?? "response was null"
            : $"level auto tuner network response error: {answer.Exception?.Message}");
        callback(answer.Success ? answer.response : null);
    }, RetryPolicy.ZOZ_NOTIMEOUT);
}
