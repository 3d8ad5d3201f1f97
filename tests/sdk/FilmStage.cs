/*
 * Starts the SDK on a map, with a backend that answers in step, and waits until ads are
 * initialized. The constructor does it all in a fixed order: folder and network door first, then
 * set-up, film trouble, extra networks and Init. Tests then step Map, call Api and read Reported.
 */
using System.Collections;
using Brontal;
using Brontal.Ads;
using Brontal.Analytics;
using Server;
using Tests.UserInterface;

namespace Tests.Sdk;

/// <summary>A map with the SDK beside it, whose films are ready.</summary>
internal sealed class FilmStage : IDisposable
{
    private readonly string before = Application.DataFolder;

    /// <param name="installNetworks">Adds libraries that are not here.</param>
    public FilmStage(BackendFixture backend, string dataFolder, FilmTrouble trouble = FilmTrouble.None, Action? installNetworks = null)
    {
        Application.DataFolder = dataFolder;
        Map = new Stage();
        NetworkDoor.Handler = new BackendDoor(backend.Backend) { InStep = true };
        Run(SdkPackages.SetUp());
        AnalyticsPackage.AnalyticsEventApi!.OnEventReceived += (name, values) => Reported.Add((name, values));
        // Trouble and extra networks have to be in place before Init, so that the first load
        // already meets them.
        FilmNetwork.Trouble = trouble;
        installNetworks?.Invoke();
        Api = AdsPackage.AdsApi!;
        Api.Init();
        Run(BrontalSdkPackageSetupRepository.AfterInit());
        BrontalPlatform.Instance.Enabled = true;
        Map.StepUntil(Api.IsInitialized);
    }

    public Stage Map { get; }

    public IAdsApi Api { get; }

    /// <summary>Events with their parameters.</summary>
    public List<(string Name, IReadOnlyDictionary<string, object?> Values)> Reported { get; } = [];

    /// <summary>Of the first event of that name.</summary>
    public IReadOnlyDictionary<string, object?> ValuesOf(string name) => Reported.Find(step => step.Name == name).Values;

    public void Dispose()
    {
        // Network door and data folder are static, so both are put back for the next test.
        Map.Dispose();
        NetworkDoor.Handler = new RealNetwork();
        Application.DataFolder = before;
    }

    private void Run(IEnumerator steps)
    {
        // The routine advances only while the map is stepped.
        var routine = BrontalPlatform.Instance.StartRoutine(steps);
        Map.StepUntil(() => !routine.IsRunning);
    }
}
