using Brontal.Ads;
using Halcyra.JointMarketing;

/// <summary>
/// Stands between the game and the SDK for one kind of film: keeps one loaded, shows it, silences the game meanwhile, and tells how it ended.
/// </summary>
public abstract class AdsBrontalFilmService
{
    private const int LongestDelay = 640;

    private readonly AdLoader loader;
    private readonly ICustomLogger adLogger;
    private bool isGameSilent;

    protected AdsBrontalFilmService()
    {
        adLogger = AdLogger.Inst(GetType().Name);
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
        (films.OnLoaded, films.OnShownWithInfo, films.OnShowFailed, films.OnFinished) = (OnLoaded, OnShown, OnShowFailed, OnFinished);
        State.requestInProcess = false;
        loader.StartAnew();
    }

    public bool IsAdFillAvailable() => State.adAvailable = Films?.IsAvailable(Anywhere) == true;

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
            adLogger.ErrorLog("A film can't be shown", exception);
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
        Leave();
        State.requestInProcess = false;
        Report(wasShown ? "show_failed" : wasRequested ? "request_failed" : "ad_expired", why);
        if (wasShown)
            Failed();
        loader.Continue();
    }

    private void OnFinished()
    {
        Leave();
        Report("closed");
        loader.Continue();
        Finished();
    }

    private void Leave()
    {
        NoteForCrashes("NULL");
        Silence(false);
        State.adAvailable = State.showInProcess = false;
    }

    /// <summary>The jukebox counts, so each film silences it once.</summary>
    private void Silence(bool on)
    {
        if (isGameSilent == on)
            return;
        isGameSilent = on;
        Jukebox.InstNoCreate?.GlobalMute(on);
    }
}
