/// <summary>A portrait of the album. Until it is won it lies there in grey, with the way that is still to go.</summary>
public class PortraitItem : CollectionItem
{
    private static readonly Color Waiting = new(0.86f, 0.83f, 0.78f);
    /// <summary>
    /// Static, so one material serves all the grey portraits, and a change to it would show on each
    /// of them.
    /// </summary>
    private static readonly Material WithoutColour = Greyed();

    public PortraitIcon? portraitIcon;
    public GameObject? selectionBorder;
    public GameObject? normalBase;
    public GameObject? emptyBase;
    public GameObject? miniProgressBar;

    /// <summary>Its width shows the progress.</summary>
    public Transform? miniProgressBarXfm;
    public Animator? anim;
    public BetterButton? button;

    private string goalId = "";
    private string titleText = "";
    private string descText = "";
    private string statusText = "";
    private float percentComplete;
    private bool isComplete;
    /// <summary>
    /// A copy of the flag in the record, refreshed by Initialize; SetAnimStatus reads this one.
    /// </summary>
    private bool isViewedOnPage;
    private bool shouldShowProgressBar;

    public override string? ImageId => portraitIcon!.ImageId;

    public override string Title => titleText;

    public override string Description => descText;

    public override string Status => statusText;

    public override float PercentComplete => percentComplete;

    public override bool IsComplete => isComplete;

    public override Sprite? Sprite => portraitIcon!.Sprite;

    /// <summary>
    /// Looked up anew at each use by goalId, so SetUpBaseData must have run before. The result can
    /// be null, and callers test for it.
    /// </summary>
    private CollectionGoalSyncData? Record => CollectionSyncNamespace.Inst.GetOrCreateSyncData(goalId, true);

    public void Initialize(string portraitGoalId, bool shouldAnimate, bool buttonDisabled)
    {
        // Comes first because Record needs the goalId that is set here, and because it empties the
        // status text that the record then fills.
        SetUpBaseData(portraitGoalId, buttonDisabled);
        if (Record is { } record)
        {
            (isComplete, isViewedOnPage) = (record.IsComplete(), record.IsViewedOnPage());
            (statusText, percentComplete) = (record.StatusText, record.PercentComplete);
            /// <summary>
            /// The scale is the share of the full width: 3 of 12 gives 0.25, and anything over the
            /// target stays at 1.
            /// </summary>
            miniProgressBarXfm!.LocalScale = new Vector3(Math.Clamp(percentComplete, 0, 1), 1, 1);
        }
        // Decided only after the record has been read, since a won portrait needs no bar.
        miniProgressBar!.SetActive(shouldShowProgressBar && !isComplete);
        ShowIcon(shouldAnimate);
    }

    /// <summary>Of others one sees what they have, and not how far they are.</summary>
    public void InitializeForOtherPlayer(string portraitGoalId, bool shouldAnimate, bool buttonDisabled, bool isComplete)
    {
        // After this the portrait is taken as viewed, so that SetAnimStatus doesn't let somebody
        // else's portrait shake. The status text stays empty, as no record is read.
        SetUpBaseData(portraitGoalId, buttonDisabled);
        (this.isComplete, isViewedOnPage) = (isComplete, true);
        miniProgressBar!.SetActive(false);
        ShowIcon(shouldAnimate);
    }

    public void InitializeEmpty()
    {
        // SetUpBaseData switches the bases and the icon back, so the same item can be empty on one
        // page and filled on the next.
        foreach (var part in new[] { miniProgressBar, normalBase, selectionBorder, portraitIcon!.GameObject })
            part!.SetActive(false);
        emptyBase!.SetActive(true);
        button!.Enabled = false;
    }

    public override void SetSelected(bool isSelected) => selectionBorder!.SetActive(isSelected);

    /// <summary>
    /// Goes by the fields and not by the record: a portrait that is won while it is on show starts
    /// to shake only after another Initialize.
    /// </summary>
    public override void SetAnimStatus() => anim!.Play(isComplete && !isViewedOnPage ? "portraitUnlock_shaking" : "portraitUnlock_idle");

    public override void MarkAsViewedOnPage()
    {
        // One that isn't won yet must not be marked, or it wouldn't shake on the day it is won.
        if (!isComplete)
            return;
        // The flag in the record outlasts this item, the field stops the shaking here; both have
        // to be set.
        Record?.MarkAsViewedOnPage();
        isViewedOnPage = true;
    }

    public override bool ShouldShowProgressBar() => shouldShowProgressBar;

    /// <summary>Wired to the button.</summary>
    public void OnClick()
    {
        PortraitCollectionUIController.Inst?.SelectPortraitItem(this);
        Jukebox.InstNoCreate?.PlaySFX("SFX_ButtonConfirm");
        // Marked before SetAnimStatus, so that the click itself brings a shaking portrait to rest.
        MarkAsViewedOnPage();
        SetAnimStatus();
        UIAnalyticHelper.SendLegacyUIEvent("portrait", "portrait_clicked", goalId);
    }

    private static Material Greyed()
    {
        var material = new Material(Effect.Grey);
        material.SetFloat("_Amount", 1);
        return material;
    }

    private void SetUpBaseData(string portraitGoalId, bool buttonDisabled)
    {
        normalBase!.SetActive(true);
        portraitIcon!.GameObject.SetActive(true);
        emptyBase!.SetActive(false);
        selectionBorder!.SetActive(false);
        button!.Enabled = !buttonDisabled;
        if (CollectionDataDB.Inst?.GetGoalById(portraitGoalId) is not { } goal)
            return;
        (goalId, titleText, descText, statusText) = (goal.id, goal.TitleText, goal.DescriptionText, "");
        // && binds tighter than ||: goals of other types may show their bar, while a
        // PCSpecialEventGoalData must pass both tests.
        shouldShowProgressBar = goal is not PCSpecialEventGoalData quest || quest.ShouldShowInCollection() && quest.ShouldShowProgressBar();
        var picture = PortraitCollectionData.Inst.OrNull()?.GetSpriteFromId(goal.ImageId);
        // The sprite is fetched by the plain image id, while the id given to the icon also carries
        // the suffix for gold.
        portraitIcon.Initialize(goal.ImageId + (goal.goldVersion ? PortraitCollectionData.GoldPortaitSuffix : ""), picture, false, false, false);
    }

    private void ShowIcon(bool shouldAnimate)
    {
        portraitIcon!.SetActive(isComplete);
        if (!isComplete)
        {
            portraitIcon.SetColor(Waiting);
            portraitIcon.Material = WithoutColour;
        }
        if (shouldAnimate)
            portraitIcon.PlayAnimation("userPortrait_show");
    }
}
