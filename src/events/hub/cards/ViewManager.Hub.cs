/// <summary>The cards of the event hub. What a card needs besides services is made for it alone.</summary>
public sealed partial class ViewManager
{
    [ViewRow(7)]
    private void CreateAndRegisterHubEventQuestDisplayView(HubEventQuestDisplayView view) => Bind<HubEventQuestDisplayController, IHubEventQuestDisplayView>(view);

    [ViewRow(8)]
    private void CreateAndRegisterHubIslandCardView(HubIslandCardView view) => Bind<HubIslandCardController, IHubWayOnCardView>(view);

    [ViewRow(9)]
    private void CreateAndRegisterHubFindTributeCardView(HubFindTributeCardView view) => Bind<HubFindTributeCardController, IHubWayOnCardView>(view);

    [ViewRow(10)]
    private void CreateAndRegisterHubRankedEventCardView(HubRankedEventCardView view) => Bind<HubRankedEventCardController, IHubRankedEventCardView>(view);

    [ViewRow(11)]
    private void CreateAndRegisterHubSequentialEventCardView(SequentialEventCardView view) => Bind<SequentialEventCardController, ISequentialEventCardView>(view);

    [ViewRow(12)]
    private void CreateAndRegisterHubLuckyZuvCardView(LuckyZuvCardView view) => Bind<LuckyZuvCardController, ILuckyZuvCardView>(view);

    [ViewRow(13)]
    private void CreateAndRegisterHubStarBonusCardView(StarBonusCardView view) => Bind<StarBonusCardController, INonGoalCardView>(view);

    [ViewRow(14)]
    private void CreateAndRegisterHubStarBonusBashCardView(StarBonusBashCardView view) => Bind<StarBonusBashCardController, IStarBonusBashCardView>(view);

    [ViewRow(21)]
    private void CreateAndRegisterHubCardBackSelectorCardView(CardBackSelectorCardView view) =>
        Bind<CardBackSelectorCardController, ICardBackSelectorCardView>(view);

    [ViewRow(25)]
    private void CreateAndRegisterEventHubMultiplierEventCardView(EventHubMultiplierEventCardView view) =>
        Bind<EventHubMultiplierEventCardController, IEventHubMultiplierEventCardView>(view);

    private void Bind<TController, TView>(TView view) where TController : IMonobehaviorViewController<TView> where TView : IMonobehaviorView =>
        ((TController)Make(typeof(TController))).RegisterView(view);

    /// <summary>A parameter that is a class of the game's own is made in the same way; all others are services or documents.</summary>
    private object Make(Type type)
    {
        var constructor = type.GetConstructors().Single();
        return constructor.Invoke([.. constructor.GetParameters().Select(parameter => Argument(parameter.ParameterType))]);
    }

    private object Argument(Type type) => type switch
    {
        _ when type == typeof(IGoalSyncNamespace) => GoalSyncNamespace.Inst,
        _ when type == typeof(IStarBonusStatsSyncData) => StarBonusStatsSyncData.Inst,
        _ when type == typeof(ICosmeticsSyncNamespace) => CosmeticsSyncNamespace.Inst,
        _ when type == typeof(IRewardClaimCenter) => new RewardClaimCenterWrapper(),
        { IsInterface: true } => _serviceDiscovery.GetService(type) ?? throw new ServiceNotAvailableException(type),
        _ => Make(type),
    };
}
