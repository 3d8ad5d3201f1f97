/// <summary>A long page on the seasonal event. Its parts come in as the player scrolls down to them.</summary>
[CanUnloadPrefabInstance]
public class EventInfoScrollerView : UIBaseController
{
    private const float m_startAlphaUpdate = 0.95f;
    private const float m_endAlphaUpdate = 0.82f;
    private const float m_infoTwoStartPos = 0.74f;
    private const float m_infoThreeStartPos = 0.26f;
    private const string m_showAnimKey = "show";
    private const string m_exitAnimKey = "exit";

    public ScrollView? scroller;
    public Label? EventNameLabel;

    /// <summary>Tells that there is more below, for as long as nobody has looked.</summary>
    public CanvasGroup? botScreenCanvasGroup;
    public Animator? eventInfoTwoAnimator;
    public Animator? eventInfoThreeAnimator;

    private bool m_isEventInfoTwoAnimated;
    private bool m_isEventInfoThreeAnimated;

    public static EventInfoScrollerView? Inst => Sole<EventInfoScrollerView>.Inst;

    protected override string BackButtonContext => nameof(EventInfoScrollerView);

    public static void LoadAndCall(PrefabInstance placeholder, Action<EventInfoScrollerView?> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.InstantiatePrefabInstance(placeholder, typeof(EventInfoScrollerView), static () => Inst.Exists(), () => action(Inst), callOnFailure, activityIndicator);

    public void OnShowEventInFoScroller() => Show();

    public void OnExitClicked() => Hide();

    /// <summary>From 1 at the top to 0 at the bottom.</summary>
    public void UpdateScrollerObjects()
    {
        var position = scroller!.VerticalNormalizedPosition;
        botScreenCanvasGroup!.Alpha = Math.Clamp((position - m_endAlphaUpdate) / (m_startAlphaUpdate - m_endAlphaUpdate), 0, 1);
        ComeIn(eventInfoTwoAnimator!, position < m_infoTwoStartPos, ref m_isEventInfoTwoAnimated);
        ComeIn(eventInfoThreeAnimator!, position < m_infoThreeStartPos, ref m_isEventInfoThreeAnimated);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<EventInfoScrollerView>.Claim(this))
            return;
        GetComponent<Canvas>()?.WorldCamera = Camera.Main;
        scroller!.ValueChanged += _ => UpdateScrollerObjects();
    }

    protected override void OnDestroyed()
    {
        Sole<EventInfoScrollerView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        scroller!.Enabled = true;
        scroller.NormalizedPosition = new Vector2(0, 1);
        UpdateScrollerObjects();
        if (Locator.Inst.GetService<ISeasonalEventConfig>() is not { } season)
            return;
        SetThemeFromList(season.GetCurrentThemeIDs());
        EventNameLabel!.Text = season.GetTitleForCurrentEvent();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        scroller!.StopMovement();
        scroller.Enabled = false;
        eventInfoTwoAnimator!.Play(m_exitAnimKey);
        eventInfoThreeAnimator!.Play(m_exitAnimKey);
        m_isEventInfoTwoAnimated = m_isEventInfoThreeAnimated = false;
    }

    private static void ComeIn(Animator part, bool isInSight, ref bool hasCome)
    {
        if (hasCome || !isInSight)
            return;
        hasCome = true;
        part.Play(m_showAnimKey);
    }
}

/// <summary>Leads from the event's screen to its page.</summary>
public class SeasonalEventInfoButtonView : Component
{
    public void OpenEventInfoScoller() => Services.Of<ISeasonalEventMainViewSpawner>().ShowEventInfoScroller();
}
