/// <summary>Founds a club: its name and motto, its crest, and whom it takes.</summary>
[CanUnloadPrefabInstance]
public partial class ClubCreateController : UIBaseModalDialogController
{
    private const string Report = "clubs_create";

    public InputField? nameInputField;
    public InputField? mottoInputField;

    /// <summary>Green for what a club may be called.</summary>
    public GameObject? nameCheckGreenImg;
    public GameObject? mottoCheckGreenImg;
    public Label? costTextUI;
    public Label? requiredIslandTextUI;
    public Label? clubTypeTextUI;
    public BetterButton? leftArrowBtn;
    public BetterButton? rightArrowBtn;
    public BetterButton? clubTypeLeftArrowBtn;
    public BetterButton? clubTypeRightArrowBtn;
    public BetterButton? createBtn;
    public Image? iconImg;

    private IslandInfo[] canPlayIslands = [];
    private int curIdx;
    private int clubTypeCurIdx;
    private string iconId = "";

    public static ClubCreateController? Inst => Sole<ClubCreateController>.Inst;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    public static void LoadAndCall(Action<ClubCreateController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubCreateController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Wired to the arrows, as the next three.</summary>
    public void LeftArrowClicked() => ChooseIsland(curIdx - 1);

    public void RightArrowClicked() => ChooseIsland(curIdx + 1);

    public void ClubTypeLeftArrowClicked() => ChooseType(clubTypeCurIdx - 1);

    public void ClubTypeRightArrowClicked() => ChooseType(clubTypeCurIdx + 1);

    /// <summary>Wired to the crest.</summary>
    public void OnIconButtonClicked() => ClubBrowseUIController.LoadAndCall(picker =>
    {
        if (!picker.Exists())
            return;
        picker.selectionHandler = OnIconSelected;
        picker.Show();
    }, false, true);

    public void OnIconSelected(string iconId)
    {
        this.iconId = iconId;
        iconImg!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(iconId);
    }

    /// <summary>Wired to the close button.</summary>
    public CoroutineHandle? ExitButtonClicked() => UpdateMgr.Inst.StartSequence(DoExit());

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<ClubCreateController>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        nameInputField!.ValueChanged += _ => Check(nameInputField, nameCheckGreenImg!, ClubsCfg.Inst!.clubNameMinLength, CustomWordFilters.clubName);
        mottoInputField!.ValueChanged += _ => Check(mottoInputField, mottoCheckGreenImg!, ClubsCfg.Inst!.clubMottoMinLength, CustomWordFilters.clubMotto);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubCreateController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        costTextUI!.Text = ClubsCfg.Inst!.costToCreateClub.Grouped();
        var islands = IslandManager.Inst.OrNull();
        var latest = islands?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.islandID ?? 1;
        canPlayIslands = [.. Enumerable.Range(1, latest).Select(id => islands?.TryGetIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID, id)).OfType<IslandInfo>()];
        ShowPurpose();
        ChooseIsland(curIdx);
        ChooseType(clubTypeCurIdx);
        OnIconSelected(iconId == "" ? ClubIconData.Inst.OrNull()?.DefaultIconId ?? "" : iconId);
    }

    private System.Collections.IEnumerator DoExit()
    {
        if (managed == null)
            UIAnalyticHelper.SendLegacyUIEvent(Report, "close");
        else
            UIAnalyticHelper.SendLegacyUIEvent(Managing, "manage_close", managed.clubId);
        ScreenTrackingController.SkipHideNotifyUntilNextShow();
        var isManaging = managed != null;
        yield return WaitHide();
        if (isManaging || Lorvane.Inst.OrNull()?.IsHomeScreenShowing() != true || IsShowing)
        {
            ScreenTrackingController.UndoSkipHideNotify();
            yield break;
        }
        ClubEntryControllerProvider.LoadAndCall(static entry =>
        {
            if (entry != null)
                entry.Show();
            else
                ScreenTrackingController.UndoSkipHideNotify();
        }, true, true);
    }

    private void ChooseIsland(int index)
    {
        if (canPlayIslands.Length == 0)
            return;
        curIdx = Math.Clamp(index, 0, canPlayIslands.Length - 1);
        requiredIslandTextUI!.Text = $"{canPlayIslands[curIdx].islandID} - {canPlayIslands[curIdx].islandName}";
        leftArrowBtn!.Interactable = curIdx > 0;
        rightArrowBtn!.Interactable = curIdx < canPlayIslands.Length - 1;
    }

    private void ChooseType(int type)
    {
        clubTypeCurIdx = Math.Clamp(type, (int)ClubType.public_club, (int)ClubType.invite_only);
        clubTypeTextUI!.Text = Text.Inst.TranslateIfContains(((ClubType)clubTypeCurIdx).ToString());
        clubTypeLeftArrowBtn!.Interactable = clubTypeCurIdx > (int)ClubType.public_club;
        clubTypeRightArrowBtn!.Interactable = clubTypeCurIdx < (int)ClubType.invite_only;
    }
}
