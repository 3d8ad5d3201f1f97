public sealed partial class ViewManager
{
    [ViewRow(1)]
    private void CreateAndRegisterSeasonalEventProgressView(SeasonalEventProgressView view) =>
        Bind<SeasonalEventProgressController, ISeasonalEventProgressView>(view);

    [ViewRow(2)]
    private void CreateAndRegisterSeasonalEventMainRewardView(SeasonalEventMilestoneListView view) =>
        Bind<SeasonalEventMilestoneListController, ISeasonalEventMilestoneListView>(view);

    [ViewRow(3)]
    private void CreateAndRegisterSeasonalEventMilestoneView(SeasonalEventMilestoneView view) =>
        Bind<SeasonalEventMilestoneController, ISeasonalEventMilestoneView>(view);

    [ViewRow(4)]
    private void CreateAndRegisterSeasonalEventTitleView(SeasonalEventTitleView view) => Bind<SeasonalEventTitleController, ISeasonalEventTitleView>(view);

    [ViewRow(6)]
    private void CreateAndRegisterSeasonalEventMainButtonView(SeasonalEventMainButtonView view) =>
        Bind<SeasonalEventMainButtonController, ISeasonalEventMainButtonView>(view);

    [ViewRow(24)]
    private void CreateAndRegisterSeasonalEventScavengerHuntImageView(SeasonalEventScavengerHuntImageView view) =>
        Bind<SeasonalEventScavengerHuntImageController, ISeasonalEventScavengerHuntImageView>(view);
}
