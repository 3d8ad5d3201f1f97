public interface IAnimalSanctuaryModel
{
    string SanctuaryId { get; }

    IReadOnlyDictionary<string, int> Inventory { get; }
}

[GameService]
public interface IAnimalSanctuaryCfgDbWrapper
{
    bool FeatureEnabled();

    int FeatureLevelRequirement();
}

/// <summary>The sanctuary of rescued animals. Until it is built there is none to load.</summary>
[GameService]
public interface IAnimalSanctuaryManager
{
    bool FeatureEnabled { get; }

    void LoadAnimalSanctuary(string source, Action<IAnimalSanctuaryModel?, bool>? callback);

    void SendInventoryStateAnalytic();

    /// <summary>Whether the next quest may be one for the animals.</summary>
    bool AllowToSpawnSanctuaryQuest(bool isResolvingQuest);

    int GetTotalAnimals();

    bool CheckRoomForMoreAnimals();

    bool CheckCratesReady();

    IAnimalSanctuaryModel? GetSanctuary();

    void PostInventoryEarned(string sanctuaryId, string itemId, int amount, string source, Action<bool> callback);
}

[GameService]
public interface IAnimalSanctuaryUtils
{
    /// <summary>Null where the text is no decoration.</summary>
    IAnimalSanctuaryDecoModel? CreateDecoModelFromString(string? decoration);

    /// <summary>The guide is still explaining where the sanctuary's quests are.</summary>
    bool IsQuestFtueSequenceUnfinished();
}

/// <summary>Takes rewards that belong to the sanctuary, and shows them.</summary>
[GameService]
public interface IAnimalSanctuaryRewardService
{
    void ClaimRewardItem(IRewardItem rewardItem, string sourceType, string sourceId);

    void ShowRewardSequence(IRewardItem rewardItem, string sourceType, string sourceId, Action? onFinishCallback);
}

/// <summary>A decoration for one place of a habitat.</summary>
public interface IAnimalSanctuaryDecoModel
{
    string DecoId { get; }
}

[GameService]
public interface IAnimalSanctuaryIAPService
{
    void CheckAndCompletePendingSanctuaryPurchasesOnForceQuits();
}

[GameService]
public interface IAnimalSanctuaryFTUEService
{
    bool ShouldShow(string name);

    bool IsFtueCategoryFinished(string category);
}

public interface IAnimalSanctuaryFeedModel;
