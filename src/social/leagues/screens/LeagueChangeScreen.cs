using System.Collections;

/// <summary>The badge of a new league takes the place of the old one. To rise is celebrated, to fall is told.</summary>
public abstract class LeagueChangeScreen : UIBaseController
{
    public Transform? badgeRoot;
    public GameObject? burstGrp;
    public GameObject? fxGrp;
    public Label? titleText;
    public Label? msgText;
    public Label? leagueNameText;
    public BetterButton? closeBtn;
    public string badgeAnimSFX = "";
    public string promotionSFX = "";
    public string demotionSFX = "";

    protected GameObject? prevBadgeObj;
    protected GameObject? newBadgeObj;

    private int movement;
    private string newName = "";

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    /// <summary>Seconds for a look at the old league.</summary>
    protected abstract float LookBack { get; }

    /// <summary>Wired to the button.</summary>
    public virtual void OnClickClose()
    {
        closeBtn!.Interactable = false;
        WaitHide();
    }

    /// <param name="title">Keys, as is the message.</param>
    /// <param name="movement">1 up, -1 down, 0 for the same league.</param>
    protected void Show(string title, string message, int movement, string newName)
    {
        (this.movement, this.newName) = (movement, newName);
        (titleText!.Text, msgText!.Text) = (Text.Inst.TranslateIfContains(title), Text.Inst.TranslateIfContains(message));
        newBadgeObj.OrNull()?.SetActive(false);
        burstGrp!.SetActive(movement > 0);
        Show();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        PauseBackButton();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        Jukebox.InstNoCreate?.PlaySFX(badgeAnimSFX);
        UpdateMgr.Inst.StartSequence(GameObject, ChangeBadges());
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        RemoveEventForBackButton();
    }

    private IEnumerator ChangeBadges()
    {
        yield return LookBack;
        fxGrp!.SetActive(movement > 0);
        burstGrp!.SetActive(movement >= 0);
        if (movement != 0)
        {
            prevBadgeObj.OrNull()?.GetComponent<Animator>()?.Play("hide");
            Jukebox.InstNoCreate?.PlaySFX(movement < 0 ? demotionSFX : promotionSFX);
        }
        yield return 0.2f;
        PanelAnimator!.Play("Promote");
        if (movement != 0)
        {
            newBadgeObj.OrNull()?.SetActive(true);
            newBadgeObj.OrNull()?.GetComponent<Animator>()?.Play("show");
        }
        yield return 0.5f;
        leagueNameText!.Text = newName;
        closeBtn!.GameObject.SetActive(true);
        AddEventForBackButton(OnClickClose);
        ResumeBackButton();
    }
}
