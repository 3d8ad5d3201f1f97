/// <summary>The scene before an event's map, and the one behind it.</summary>
public interface IVidoruvurevEventIntroController
{
    void LoadAndShow(Action<VidoruvurevEventIntroView?> action);
}

public interface IVidoruvurevEventOutroController
{
    void LoadAndShow(Action<VidoruvurevEventOutroView?> action);
}

public sealed class VidoruvurevEventIntroController(ITextWrapper textWrapper, IVidoruvurevEventDataProvider eventDataProvider)
    : IVidoruvurevEventIntroController
{
    private const string KEY_SUBTITLE_PREFIX = "vidoruvurev_intro_subtitle_";

    public void LoadAndShow(Action<VidoruvurevEventIntroView?> action) => Sole<VidoruvurevEventIntroView>.Use(view =>
    {
        var theme = $"{eventDataProvider.GetCurrentEventHazardTheme()}";
        view.OrNull()?.SetUp(textWrapper.TranslateIfContains(KEY_SUBTITLE_PREFIX + theme.ToLowerInvariant(), []), theme);
        action(view);
    }, true);
}

public sealed class VidoruvurevEventOutroController(ITextWrapper textWrapper) : IVidoruvurevEventOutroController
{
    private const string KEY_MESSAGE = "vidoruvurev_outro_message";
    private const string KEY_TEASER = "vidoruvurev_outro_teaser";

    public void LoadAndShow(Action<VidoruvurevEventOutroView?> action) => Sole<VidoruvurevEventOutroView>.Use(view =>
    {
        view.OrNull()?.SetStrings(textWrapper.TranslateIfContains(KEY_MESSAGE, []), textWrapper.TranslateIfContains(KEY_TEASER, []));
        action(view);
    }, true);
}

/// <summary>Introduces an event; the map comes up behind its last part.</summary>
public class VidoruvurevEventIntroView : PassingView<VidoruvurevEventIntroView>
{
    private const float ALMOST_COMPLETE_PCT = 0.9f;

    public Label? textSubitle;

    /// <summary>One for each theme; see <see cref="VidoruvurevHazardTheme"/>.</summary>
    public GameObject[] themes = [];

    public void SetUp(string subtitle, string theme)
    {
        textSubitle!.Text = subtitle;
        foreach (var look in themes)
            look.SetActive(look.Name == theme);
    }

    public void Show(Action<bool> onIntroViewOpening) => Play(ALMOST_COMPLETE_PCT, () => onIntroViewOpening(true));
}

/// <summary>Takes leave of a player who has beaten everybody.</summary>
public class VidoruvurevEventOutroView : PassingView<VidoruvurevEventOutroView>
{
    private const float ALMOST_COMPLETE_PCT = 0.95f;

    public Label? textMessage;
    public Label? textTeaser;

    public void SetStrings(string message, string teaser) => (textMessage!.Text, textTeaser!.Text) = (message, teaser);

    public void Show(Action onFinishedCallback) => Play(ALMOST_COMPLETE_PCT, onFinishedCallback);
}

/// <summary>Shows as many hearts in the guide's words as the player has.</summary>
public class VidoruvurevFtueView : Component
{
    private const int MAX_HEARTS = 5;

    public Transform? heartsRoot;

    protected override void OnEnabled() => UpdateHeartCount(VidoruvurevSyncNamespace.Inst.CurrentLivesRemaining);

    private void UpdateHeartCount(int heartCount)
    {
        if (heartCount > MAX_HEARTS)
            HOKU.Warn("VidoruvurevFtueView.UpdateHeartCount - Invalid heartCount", HOKU.Topic.VIDORUVUREV);
        for (var i = 0; i < heartsRoot!.ChildCount; i++)
            heartsRoot.GetChild(i).GameObject.SetActive(i < heartCount);
    }
}
