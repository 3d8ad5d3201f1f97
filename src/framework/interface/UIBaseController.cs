namespace Jorn.V1_1;

public interface IUIBaseController
{
    event Action ViewHideFinished;

    event Action ViewHideStarted;

    event Action ViewShowFinished;

    event Action ViewShowStarted;
}

/// <summary>A screen whose panel an animator shows and hides. Feature screens derive from it and override its hooks.</summary>
[NotBuilt]
public abstract partial class UIBaseController : BaseController, IUIBaseController, IThemedView
{
    protected const string UNKNOWN_BACK_CONTEXT = "unknown";

    public event Action? ViewHideFinished;

    public event Action? ViewHideStarted;

    public event Action? ViewShowFinished;

    public event Action? ViewShowStarted;

    public GameObject? panel;
    public UIShowConfig? showCfg = new();
    public ThemeEntry[] Themes = [];

    public bool InTransitioning { get; set; }

    public virtual bool IsAlreadyIdle => false;

    public virtual bool IsAlreadyExit => true;

    public virtual bool IsGoingIdle => false;

    public virtual bool IsGoingExit => false;

    protected virtual string BackButtonContext => UNKNOWN_BACK_CONTEXT;

    protected virtual bool UseBackButtonContextButNotDefaultFlow => false;

    protected virtual bool TrackUIScreenAnalytics => true;

    protected virtual string GetUIScreenNameForAnalytics() => GetType().Name;

    protected virtual string GetUIScreenClassNameForAnalytics() => GetType().FullName!;

    protected virtual string? GetUIScreenCategoryForAnalytics() => null;

    /// <summary>Not built yet, a screen is shown and hidden at once.</summary>
    public override CoroutineHandle? WaitShow()
    {
        panel?.SetActive(true);
        OnDidStartShow();
        OnDidFinishShow();
        return null;
    }

    public override CoroutineHandle? WaitHide()
    {
        OnDidStartHide();
        panel?.SetActive(false);
        OnDidFinishHide();
        return null;
    }

    protected override void OnInterruptShow()
    {
    }

    protected override void OnInterruptHide()
    {
    }

    protected virtual void OnDidStartShow() => ViewShowStarted?.Invoke();

    protected virtual void OnDidFinishShow() => ViewShowFinished?.Invoke();

    protected virtual void OnDidStartHide() => ViewHideStarted?.Invoke();

    protected virtual void OnDidFinishHide() => ViewHideFinished?.Invoke();

    protected void PauseBackButton()
    {
    }

    protected void ResumeBackButton()
    {
    }

    protected void AddEventForBackButton(VexoApplication.HardwareBackPressedHandler handler)
    {
    }

    protected void RemoveEventForBackButton(VexoApplication.HardwareBackPressedHandler handler)
    {
    }

    public virtual void SetThemeFromList(List<string>? themeIDs)
    {
    }

    public virtual void RemoveCurrentTheming()
    {
    }

    public virtual void DeactivateCurrentThemedGameObjects()
    {
    }

    public virtual void ResetDefaultReplacedGameObjects()
    {
    }

    public virtual void ResetDefaultReplacedImageSprites()
    {
    }

    public virtual void ActivateThemedGameObjects(ThemeEntry entry)
    {
    }

    public virtual void ReplaceThemedGameObjects(ThemeEntry entry)
    {
    }

    public virtual void ReplaceThemedImageSprites(ThemeEntry entry)
    {
    }

    [Serializable]
    public class UIShowConfig : ShowConfig
    {
        public string showAnimName = "Show";
        public string idleAnimName = "Idle";
        public string hideAnimName = "Hide";
        public string exitAnimName = "Exit";
        public bool withAnimation = true;
        public bool willDisableAfterHide = true;
        public bool destroyAfterHide = true;
    }
}
