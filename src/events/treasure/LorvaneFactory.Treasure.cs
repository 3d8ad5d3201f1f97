public partial class LorvaneFactory
{
    private static partial void AddZuvFactories(IServiceFactory factory)
    {
        factory.Add<IZuvsTreasure, ZuvsTreasureWrapper>();
        factory.Add<IZuvsTreasureConfig, ZuvsTreasureConfigWrapper>();
        factory.Add<IZuvsTreasureAnalytics, ZuvsTreasureAnalytics>();
        factory.Add<IZuvsTreasureGameFactory, ZuvsTreasureGameFactory>();
        factory.Add<IZuvIslandControllerService, ZuvIslandControllerService>();
        factory.Add<IZuvsTreasureRewardDB, ZuvsTreasureRewardDbWrapper>();
        factory.Add<IZuvsTreasureDropConfigsSelection, ZuvsTreasureDropConfigsSelection>();
        factory.Add<IZuvsTreasureRewardSequenceGeneratorFactory, ZuvsTreasureRewardSequenceGeneratorFactory>();
        factory.Add<IZuvsTreasureRandomRewardsCreator, ZuvsTreasureRandomRewardsCreator>();
        factory.Add<IZuvsTreasureMissedRewardsCreator, ZuvsTreasureMissedRewardsCreator>();
        factory.Add<IRewardIdListFromDropConfigsGenerator, RewardIdListFromDropConfigsGenerator>();
        factory.Add<IRewardIdsToRewardItemsConverter, RewardIdsToRewardItemsConverter>();
        factory.Add<IRewardItemsToZuvsTreasureRewardConverter, RewardItemsToZuvsTreasureRewardConverter>();
        factory.Add<IRewardTypeToZuvsTreasureRewardTypeConverter, RewardTypeToZuvsTreasureRewardTypeConverter>();
        factory.Add<IZuvsTreasureRewardListConsolidator, ZuvsTreasureRewardListConsolidator>();
        factory.Add<IZuvsTreasureRewardListLengthValidator, ZuvsTreasureRewardListLengthValidator>();
        factory.Add<IZuvsTreasureRewardPathBuilder, ZuvsTreasureRewardPathBuilder>();
        factory.Add<IZuvsTreasureRewardListToRewardSequenceConverter, ZuvsTreasureRewardListToRewardSequenceConverter>();
        factory.Add<IZuvsTreasureCardToInventoryItemConverter, ZuvsTreasureCardToInventoryItemConverter>();
    }
}
