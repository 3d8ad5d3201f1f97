using System.Globalization;

public sealed class SeasonalEventMilestoneController(ISeasonalEventProgress _progress, ISeasonalEventRewardClaimer _rewardClaimer, IRewardCfgDB _rewardCfg,
    ISeasonalEventMessenger _messenger) : MonobehaviorViewController<ISeasonalEventMilestoneView>
{
    public const string ANIM_LOCKED = "teeth_blackout_locked";
    public const string ANIM_IDLE = "teeth_idle";
    public const string ANIM_CURRENT = "teeth_glow";
    public const string ANIM_COMPLETE_IDLE = "teeth_complete_idle";
    public const string ANIM_COMPLETE = "teeth_bite_complete";

    private ISeasonalEventMilestoneConfig? _config;
    private int _milestoneIndex;

    private bool IsCompleted => _milestoneIndex <= _progress.LastTierClaimed;

    protected override void ViewRegistered()
    {
        _view!.ViewInited += Init;
        _view.ViewClicked += OnClicked;
        _view.ViewEnabled += OnEnabled;
        _rewardClaimer.RewardSequenceFinished += OnRewardSequenceFinished;
        _messenger.NewRewardTierUnlocked += OnNewTierUnlocked;
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewInited -= Init;
        _view.ViewClicked -= OnClicked;
        _view.ViewEnabled -= OnEnabled;
        _rewardClaimer.RewardSequenceFinished -= OnRewardSequenceFinished;
        _messenger.NewRewardTierUnlocked -= OnNewTierUnlocked;
    }

    private void Init(ISeasonalEventMilestoneConfig config, int milestoneIndex, int precedingFreeMilestoneCount)
    {
        (_config, _milestoneIndex) = (config, milestoneIndex);
        _view!.SetMilestoneNumberLabel((milestoneIndex - precedingFreeMilestoneCount + 1).ToString(CultureInfo.InvariantCulture));
        Update(isClaimed: false);
    }

    private void OnEnabled() => Update(isClaimed: false);

    private void OnNewTierUnlocked(int tier)
    {
        if (_view!.IsEnabled)
            Update(isClaimed: false);
    }

    private void OnRewardSequenceFinished() => Update(isClaimed: true);

    private void Update(bool isClaimed)
    {
        if (_config is not { } config)
            return;
        if (IsCompleted)
            _view!.TurnOnCompletedIndicator();
        var isLocked = !config.IsUnlocked();
        _view!.UpdateRewardSprite(config.RewardId,
            isLocked && config.Difficulty != SeasonalEventMilestoneDifficulty.FREE ? RewardMaterialSetting.Dimmed : RewardMaterialSetting.Normal);
        var hasHelp = !IsCompleted && _rewardCfg.DoesRewardHaveHelpInfo(config.RewardId);
        _view.SetHelpObjectVisibility(hasHelp);
        _view.SetButtonInteractable(hasHelp);
        _view.SetTeethAnimation(isLocked ? ANIM_LOCKED
            : IsCompleted ? isClaimed && _milestoneIndex == _progress.LastTierClaimed ? ANIM_COMPLETE : ANIM_COMPLETE_IDLE
            : _milestoneIndex == _progress.LastTierClaimed + 1 ? ANIM_CURRENT : ANIM_IDLE);
        _view.SetDifficulty(config.Difficulty, isLocked);
    }

    private void OnClicked()
    {
        var rewardId = _config!.RewardId;
        if (_rewardCfg.GetSingleReward("rw_" + rewardId) is { } reward && reward.GetRewardType() == RewardType.CHEST)
            _view!.TriggerChestInfoBubble(reward.GetSubType() ?? "");
        else
            _view!.TriggerInfoBubble(_rewardCfg.GetHelpInfoForReward(rewardId));
    }
}
