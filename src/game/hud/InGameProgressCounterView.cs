/// <summary>Shows what the running quest counts, and how much of it this game has brought.</summary>
public class InGameProgressCounterView : MonobehaviorView, IInGameProgressCounterView
{
    /// <summary>
    /// Must be set, as must icon, flyingObject and ExplosionObject, because they are used without a
    /// check. The animators may be missing.
    /// </summary>
    public Label? TMPScore;
    public Animator? animMain;
    public Animator? animScoreCounter;
    public Image? icon;

    [OptionalReference]
    public UrlToUIImage? huntIcon;
    public GameObject? flyingObject;
    public GameObject? ExplosionObject;
    /// <summary>
    /// One entry for each type with a picture of its own; DoesSupportProgressType reads the same
    /// list.
    /// </summary>
    public InGameProgressCounterVisualSetting[] GoalImageSettings = [];

    [OptionalReference]
    public GameObject? GenericTextEffectObject;

    [OptionalReference]
    public Label? GenericTextEffectLabel;
    public InGameProgressCounterEffectConfig[] Effects = [];
    /// <summary>
    /// The two points and the time below shape the flight of objects to the counter; the controller
    /// reads them at the start of each flight.
    /// </summary>
    public Vector2 CounterEffectCurveControlPoint1;
    public Vector2 CounterEffectCurveControlPoint2;
    public float CounterEffectCurveTime = 0.8f;

    /// <summary>
    /// The change to the score that waits for the running effect. A new effect overwrites it, so
    /// only the latest one is pending.
    /// </summary>
    private Action? _counterShouldChangeFromEffectCallback;
    /// <summary>
    /// The place from the layout, noted at the first MoveTo and not changed afterwards.
    /// </summary>
    private Vector2? home;

    private static IInGameProgressCounterController Controller => Services.Of<IInGameProgressCounterController>();

    public void Init(InGameProgressCounterType type)
    {
        // Has to come first, because the controller's Init uses the registered view without a
        // check.
        RegisterControllerSafelyOnce();
        // A type that cannot be shown leaves the controller as it was, with its old type and
        // listeners.
        if (Controller.ShouldInit(type))
            Controller.Init(type);
    }

    public void StopListeningForUpdates() => Controller.StopListeningForUpdates();

    public void Show() => animMain.OrNull()?.Play("Show", -1, 0);

    public void Hide() => animMain.OrNull()?.Play("Hide", -1, 0);

    public void SetCounterImage(InGameProgressCounterType type)
    {
        icon!.Sprite = PictureOf(type);
        // The hunt's picture comes from the network on top of the sprite set above, and only if
        // there is a hunt and an image to load it into.
        if (type == InGameProgressCounterType.ScavengerV2 && GoalSyncNamespace.Inst.GetScavengerHuntSpecialEventGoal() is { } hunt)
            huntIcon.OrNull()?.DownloadImage(Services.Of<IScavengerHuntV2ImageService>().GetIconUrl(hunt.GetScavengerHuntTarget()));
    }

    public void SetScoreText(string score) => TMPScore!.Text = score;

    public void PlayPulseAnimation() => animScoreCounter.OrNull()?.Play("Pulse", -1, 0);

    public void CreateExplosion()
    {
        // Switching off and on again restarts whatever plays when the object is enabled, even if
        // the last explosion is not over.
        ExplosionObject!.SetActive(false);
        ExplosionObject.SetActive(true);
    }

    /// <summary>What belongs to no counter that is shown flies to its place all the same.</summary>
    public IAnimateToTarget? CreateProgressObject(InGameProgressCounterType type, Vector3 from)
    {
        // Under an inactive counter the copy would be invisible and stand still, so it goes under
        // the parent instead.
        var copy = Instantiate(flyingObject!, GameObject.ActiveInHierarchy ? Transform : Transform.Parent!, false);
        // For the type being counted the flying picture matches what the counter shows at present;
        // for others it comes from the settings.
        copy.GetComponentInChildren<Image>(true)!.Sprite = Controller.IsCounting(type) ? icon!.Sprite : PictureOf(type);
        // Set after the copy has its parent, since this is a place in the world and not relative
        // to the parent.
        copy.Transform.Position = from;
        var mover = copy.GetComponentInChildren<AnimateToTarget>(true);
        mover?.SetDelaySeconds(0);
        // The counter's place is read once, at the start of the flight.
        mover?.SetTarget(Transform.Position);
        // Null if the copy holds no AnimateToTarget, in which case the controller adds no points.
        return mover;
    }

    public void SetUpFxForClubSeasonalEvent(IAnimateToTarget fx)
    {
        // The streak's object was made elsewhere; it joins the counter before it gets its target.
        fx.ChangeParent(Transform);
        fx.SetTarget(Transform.Position);
    }

    public void ShowGenericTextEffect(string label, Action changeCounter)
    {
        // Stored before the effect is switched on, so it is ready whenever the animation calls
        // back.
        _counterShouldChangeFromEffectCallback = changeCounter;
        GenericTextEffectObject.OrNull()?.SetActive(true);
        GenericTextEffectLabel.OrNull()?.Text = label;
    }

    public void ShowEffect(InGameProgressCounterEffectType effectType, Action changeCounter)
    {
        _counterShouldChangeFromEffectCallback = changeCounter;
        // An effect type without an entry shows nothing, and its callback then waits until it is
        // replaced or cleared.
        Array.Find(Effects, effect => effect.EffectType == effectType)?.EffectObject.OrNull()?.SetActive(true);
    }

    public void TurnOffAllEffects()
    {
        // Cleared first, so that an animation event arriving late can no longer change the score.
        _counterShouldChangeFromEffectCallback = null;
        GenericTextEffectObject.OrNull()?.SetActive(false);
        foreach (var effect in Effects)
            effect.EffectObject.OrNull()?.SetActive(false);
    }

    public void MoveTo(Vector3? place)
    {
        var rectangle = GameObject.RectTransform;
        // Only the first call notes the place. Later calls may find the counter already moved, and
        // noting that would lose the way back.
        home ??= rectangle.AnchoredPosition;
        // A wanted place is in world space, while home is relative to the anchors, so each is
        // written to the property it was read for.
        if (place is { } wanted)
            rectangle.Position = wanted;
        else
            rectangle.AnchoredPosition = home.Value;
    }

    public bool DoesSupportProgressType(InGameProgressCounterType type) => Array.Exists(GoalImageSettings, setting => setting.Key == type);

    public Vector2 GetCounterEffectCurveControlPoint1() => CounterEffectCurveControlPoint1;

    public Vector2 GetCounterEffectCurveControlPoint2() => CounterEffectCurveControlPoint2;

    public float GetCounterEffectCurveSeconds() => CounterEffectCurveTime;

    /// <summary>Called by the animations of effects.</summary>
    public void CounterShouldChange_AnimationCallback() => _counterShouldChangeFromEffectCallback?.Invoke();

    /// <summary>
    /// The cast is needed because RegisterView belongs to the controller class and not to its
    /// interface.
    /// </summary>
    protected override void RegisterController() => ((InGameProgressCounterController)Controller).RegisterView(this);

    private Sprite? PictureOf(InGameProgressCounterType type)
    {
        var setting = Array.Find(GoalImageSettings, setting => setting.Key == type);
        // A missing setting is logged and gives null, so the image goes without a sprite but the
        // counter carries on.
        if (setting == null)
            HOKU.Error($"Could not find in game counter image data for {type}", HOKU.Topic.NONE);
        return setting?.Picture;
    }
}

public sealed class InGameProgressCounterVisualSetting
{
    public InGameProgressCounterType Key;
    public Sprite? Picture;
}

public sealed class InGameProgressCounterEffectConfig
{
    public InGameProgressCounterEffectType EffectType;
    public GameObject? EffectObject;
}
