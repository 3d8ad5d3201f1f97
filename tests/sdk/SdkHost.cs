/*
 * Starts a GameHost whose network calls go to the fixture's backend, and runs the SDK's setup in
 * it. Enable is a separate call, so a test can set a player or consent before the SDK is switched
 * on.
 */
using System.Collections;
using Brontal;
using Brontal.Analytics;
using Server;
using Tests.Framework;

namespace Tests.Sdk;

/// <summary>The SDK in a headless program of its own, with a backend that outlives it.</summary>
internal sealed class SdkHost : IDisposable
{
    private readonly string before = Application.DataFolder;
    private readonly GameHost game;

    /// <summary>
    /// The folder and the network handler are both in place before the setup routine runs.
    /// </summary>
    public SdkHost(BackendFixture backend, string dataFolder, Func<Request, Trouble?>? weather = null)
    {
        Application.DataFolder = dataFolder;
        game = new GameHost();
        NetworkDoor.Handler = new BackendDoor(backend.Backend) { InStep = true, Weather = weather };
        Run(SdkPackages.SetUp());
    }

    public IAnalyticsEventApi Events => AnalyticsPackage.AnalyticsEventApi!;

    public IEnumerable<string> Complaints => game.Entries.Where(static entry => entry.Type != LogType.Log).Select(static entry => entry.Message);

    public void Enable()
    {
        Run(BrontalSdkPackageSetupRepository.AfterInit());
        BrontalPlatform.Instance.Enabled = true;
    }

    public void Step(int frames = 1, float delta = 0.1f) => game.Step(frames, delta);

    public void StepUntil(Func<bool> condition) => game.StepUntil(condition);

    /// <summary>
    /// The handler becomes a new RealNetwork, whatever was there before. The data folder is left on
    /// disk for its owner.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        NetworkDoor.Handler = new RealNetwork();
        Application.DataFolder = before;
    }

    /// <summary>
    /// StartRoutine may return before the routine is done, so frames are stepped until it has
    /// ended.
    /// </summary>
    private void Run(IEnumerator steps)
    {
        var routine = BrontalPlatform.Instance.StartRoutine(steps);
        StepUntil(() => !routine.IsRunning);
    }
}
