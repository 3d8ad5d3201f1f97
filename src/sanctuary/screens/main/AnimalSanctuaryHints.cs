using System.Collections;

public interface IAnimalSanctuaryHintsController
{
    void Init();

    void OnViewDestroyed();
}

public interface IAnimalSanctuaryHintsView
{
    void SetHintMessageText(string text);

    void Show();

    void Hide();

    GameObject gameObject { get; }
}

/// <summary>A tip at each visit, until the player has had enough of them.</summary>
public sealed class AnimalSanctuaryHintsController(IAnimalSanctuaryHintsView view, IAnimalSanctuaryFTUEService ftue, IOwnPrefsService playerPrefs,
    IAnimalSanctuaryCfgDbWrapper config, ITextWrapper text, IUpdateMgrService updateMgr) : IAnimalSanctuaryHintsController
{
    public static readonly string HINTS_KEY = "ANIMAL_SANCTUARY_HINTS_COUNT";

    private CoroutineHandle? showing;

    public void Init()
    {
        var seen = playerPrefs.GetInt(HINTS_KEY);
        if (!ftue.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_EVENT_CENTER_HUD) || seen >= config.GetMaxHintsAllowed())
        {
            view.Hide();
            return;
        }
        var hints = config.GetHints();
        view.SetHintMessageText(text.TranslateIfContains(hints is { Length: > 0 } ? hints[Chance.Range(0, hints.Length)] : "", []));
        view.Show();
        showing = updateMgr.StartSequence(view.gameObject, ShowForAWhile());
        playerPrefs.SetInt(HINTS_KEY, seen + 1);
        playerPrefs.Save();
    }

    public void OnViewDestroyed() => showing?.StopIncludingAllWaitHandles();

    private IEnumerator ShowForAWhile()
    {
        yield return new RunAfterCurrentCoroutine(_ => view.Hide());
        yield return config.GetHintsDuration();
    }
}

public class AnimalSanctuaryHintsView : Component, IAnimalSanctuaryHintsView
{
    public Label? message;

    private AnimalSanctuaryHintsController? _controller;

    public GameObject gameObject => GameObject;

    private AnimalSanctuaryHintsController Controller => _controller ??= Services.Make<AnimalSanctuaryHintsController>(this);

    public void Init() => Controller.Init();

    public void SetHintMessageText(string text) => message.OrNull()?.Text = text;

    public void Show() => GameObject.SetActive(true);

    public void Hide()
    {
        if (this.Exists())
            GameObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        _controller?.OnViewDestroyed();
        _controller = null;
    }
}
