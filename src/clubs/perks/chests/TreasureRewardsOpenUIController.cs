/// <summary>The chests of the week's perks, and which of them the club has filled already.</summary>
[CanUnloadPrefabInstance]
public class TreasureRewardsOpenUIController : UIBaseModalDialogController
{
    public GameObject? treasureRewardListItem;
    public Transform? content;
    public Label? timerText;

    public static void LoadAndCall(Action<TreasureRewardsOpenUIController?> action, bool callOnFailure = false, bool activityIndicator = true) =>
        Sole<TreasureRewardsOpenUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Wired to the close button.</summary>
    public void OnCloseClicked() => Hide();

    public void UpdateCurTimer(TimeSpan interval) => timerText!.Text = TimeUtils.GetTimeString(interval);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<TreasureRewardsOpenUIController>.Claim(this))
            return;
        ModalDialogType = DialogType.SUB_DIALOG;
        MainCanvas?.WorldCamera = Camera.Main;
        ClubPerkVolcanoTimer.Inst?.onCurEventOngoing += UpdateCurTimer;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ClubPerkVolcanoTimer.Inst?.onCurEventOngoing -= UpdateCurTimer;
        Sole<TreasureRewardsOpenUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        ClubsOperationManager.Inst.GetCurrentPerk(ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall() ?? "", (perks, error) =>
        {
            if (!this.Exists())
                return;
            if (error == null)
                foreach (var perk in perks?.perksInfo ?? [])
                    Instantiate(treasureRewardListItem!, content).GetComponent<TreasureRewardListItemController>()!.Initialize(perks!, perk);
            else if (error.code != ClubsOperationError.CLUB_NO_EVENT_ERROR)
                Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);
        });
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        content.DestroyChildren();
    }
}
