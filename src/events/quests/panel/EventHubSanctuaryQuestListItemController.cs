public interface IEventHubSanctuaryQuestListItemController : IEventHubQuestListItemController;

/// <inheritdoc cref="EventHubSanctuaryQuestListItemView"/>
public sealed class EventHubSanctuaryQuestListItemController(
    EventHubQuestCfgDb config, IUpdateMgrService updateMgr, IGameStateMachine gameStateMachine, ICQV2Manager clubQuests,
    IQuestDisplaySnapshotManager snapshots, IEventHubQuestListItemStateController states, ITextWrapper texts)
    : EventHubQuestListItemController(config, updateMgr, gameStateMachine, clubQuests, snapshots, states, texts), IEventHubSanctuaryQuestListItemController
{
    private IEventHubSanctuaryQuestListItemView? Row => _view as IEventHubSanctuaryQuestListItemView;

    public override void Refresh()
    {
        Row?.HideSanctuaryInventory();
        base.Refresh();
    }

    /// <summary>If the sanctuary doesn't take it now, it is owed and given later. The row is free either way.</summary>
    protected override void GiveSanctuaryReward(QuestDisplaySnapshot snapshot, Action next)
    {
        var sanctuary = Services.Of<IAnimalSanctuaryManager>();
        Row!.InitSanctuaryInventory(snapshot.rewardType);
        sanctuary.GetInventory(sanctuary.GetSanctuary()?.SanctuaryId, (_, _) =>
        {
            if (_view.Exists())
                Row.ShowSanctuaryInventoryBeforeReward(null);
            snapshot.CollectReward(false, isGiven =>
            {
                snapshot.SetBoostStateToDefault();
                if (!isGiven)
                    HOKU.Error("EventHubSanctuaryQuestListItemController.GiveSanctuaryReward() - the sanctuary took nothing", HOKU.Topic.ANIMAL_SANCTUARY);
                if (!_view.Exists())
                    return;
                if (isGiven)
                    Row.FlySanctuaryRewardFx(() => Row.ShowSanctuaryInventoryAfterReward(next));
                else
                    next();
            });
        });
    }
}
