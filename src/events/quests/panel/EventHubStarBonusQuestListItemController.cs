public interface IEventHubStarBonusQuestListItemController;

public sealed class EventHubStarBonusQuestListItemController(
    IGiftBoxDBCfg? giftBoxDb, IGiftBoxRewardData? giftBoxVisualDb, IStarBonusStatsSyncData saveData, IStarRewardsHudButtonController chest,
    IStarBonusBashProgressScreenMessenger messenger, IGameStateMachine gameStateMachine)
    : MonobehaviorViewController<IEventHubStarBonusQuestListItemView>, IEventHubStarBonusQuestListItemController
{
    private const string SHOW_ANIM = "events_quest_listItem_show";
    private const string COMPLETE_ANIM = "star_bonus_bash_result_completed";

    private IStarRewardCfg _starRewardCfg = null!;

    protected override void ViewRegistered()
    {
        _view!.OnViewInit += Init;
        _view.CollectButtonClicked += ClaimReward;
    }

    protected override void ViewDestroyed()
    {
        _view!.OnViewInit -= Init;
        _view.CollectButtonClicked -= ClaimReward;
    }

    private void Init(IStarRewardCfg starRewardCfg)
    {
        _starRewardCfg = starRewardCfg;
        if (giftBoxDb?.GetIGiftBoxById(starRewardCfg.GiftBoxId) is { } box && giftBoxVisualDb?.GetVisualData(box.GiftBoxType) is { } look)
            _view!.SetChestVisuals(look);
        ShowProgress();
    }

    private void ShowProgress()
    {
        var isFull = saveData.GoldStarCount >= _starRewardCfg.TargetStarCount;
        _view!.SetProgressMeter(saveData.GoldStarCount, _starRewardCfg.TargetStarCount);
        _view.PlayAnimation(isFull ? COMPLETE_ANIM : SHOW_ANIM);
        _view.BubbleView.OrNull()?.InitForStarBonus();
        _view.SetBubbleButtonActive(!isFull && gameStateMachine.GetState() == GameStateMachine.State.EventHubMain);
    }

    private void ClaimReward() => chest.ClaimPreReqRewardOrShowFtue(ShowProgress, () => messenger.OnStarBonusRewardSequenceHideFinished(_view!),
        messenger.OnStarBonusRewardSequenceShowFinished);
}
