using Brontal.Ads;
using Halcyra.JointMarketing;

/// <summary>
/// Stands between the game and the SDK for one kind of film: keeps one loaded, shows it, silences the game meanwhile, and tells how it ended.
/// </summary>
public abstract class AdsBrontalFilmService
{
    private const int LongestDelay = 640;

    private readonly AdLoader loader;
    private readonly Faults faults;
    private bool isGameSilent;

    /// <summary>The SDK may have films before the game hears how they end.</summary>
    private bool isListening;

    protected AdsBrontalFilmService(Faults faults)
    {
        this.faults = faults;
        loader = new(IsFilmNeeded, Load, static () => LongestDelay);
    }

    protected AdState State { get; } = new();

    /// <summary>As reports call it.</summary>
    protected abstract string Product { get; }

    /// <summary>What a crash report says while a film runs.</summary>
    protected abstract string CrashNote { get; }

    protected abstract JointMarketingAdRevenue.AdType Kind { get; }

    protected abstract IFullScreenAds? Films { get; }

    /// <summary>For questions that don't depend on a place.</summary>
    private Placement Anywhere => new(Product);

    /// <summary>Listens to the SDK, and sees to it that there always is a film.</summary>
    public virtual void Initialize()
    {
        var films = Films!;
        films.OnLoaded = () => AdLogger.Try(faults.Loaded, OnLoaded);
        films.OnShownWithInfo = shown => AdLogger.Try(faults.Shown, () => OnShown(shown));
        (films.OnShowFailed, films.OnFinished) = (OnShowFailed, OnFinished);
        (State.requestInProcess, isListening) = (false, true);
        loader.StartAnew();
    }

    /// <param name="placementName">The place whose limits count, too.</param>
    public bool IsAdFillAvailable(string? placementName = null) =>
        State.adAvailable = isListening && Films?.IsAvailable(placementName == null ? Anywhere : new(placementName)) == true;

    protected void Show(string placementName)
    {
        State.placementName = placementName;
        State.showInProcess = true;
        NoteForCrashes(CrashNote);
        try
        {
            Films!.Show(new Placement(placementName));
        }
        catch (Exception exception)
        {
            HOKU.Error(faults.Show, HOKU.Topic.ADS, exception);
            OnShowFailed(exception.Message);
        }
    }

    protected void Report(string what, string detail = "", int milliseconds = 0) =>
        AdAnalytics.Record(Product, what, State.placementName, detail, milliseconds, State);

    /// <summary>The film can be seen.</summary>
    protected abstract void Opened();

    /// <summary>The film that was to be seen can't be shown.</summary>
    protected abstract void Failed();

    protected abstract void Finished();

    private static void NoteForCrashes(string note) => Services.Of<ICrashlyticsService>().SetCustomKey("AdsState", note);

    private bool IsFilmNeeded() => !IsAdFillAvailable() && Films is { } films && !films.IsShowing() && !State.requestInProcess;

    private void Load()
    {
        State.requestInProcess = true;
        State.impressionData = new();
        Films!.Load();
    }

    private void OnLoaded()
    {
        (State.adAvailable, State.requestInProcess, State.impressionData) = (true, false, new());
        loader.Succeed();
        AdAnalytics.Record(Product, "availability_callback", "", "true", loader.Milliseconds);
    }

    private void OnShown(ImpressionData shown)
    {
        (State.impressionData, State.adAvailable) = (shown, false);
        Silence(true);
        Opened();
        AdAnalytics.RecordAdRevenue(Product, Kind, State);
        Report("opened");
    }

    private void OnShowFailed(string why)
    {
        var (wasShown, wasRequested) = (State.showInProcess, State.requestInProcess);
        State.requestInProcess = false;
        AdLogger.Try(faults.ShowFailed, () =>
        {
            Leave();
            Report(wasShown ? "show_failed" : wasRequested ? "request_failed" : "ad_expired", why);
        });
        if (wasShown)
            Failed();
        loader.Continue();
    }

    private void OnFinished()
    {
        AdLogger.Try(faults.Finished, () =>
        {
            Leave();
            Report("closed");
        });
        loader.Continue();
        Finished();
    }

    private void Leave()
    {
        State.adAvailable = State.showInProcess = false;
        Silence(false);
        NoteForCrashes("NULL");
    }

    /// <summary>The jukebox counts, so each film silences it once.</summary>
    private void Silence(bool on)
    {
        if (isGameSilent == on)
            return;
        isGameSilent = on;
        Jukebox.InstNoCreate?.GlobalMute(on);
    }

    /// <summary>What the log says when a step of a film goes wrong in the game.</summary>
    protected sealed record Faults(string Show, string Loaded, string Shown, string ShowFailed, string Finished);
}
