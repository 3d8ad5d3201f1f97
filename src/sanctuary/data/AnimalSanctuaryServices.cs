public interface IAnimalSanctuaryModel
{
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
}

[GameService]
public interface IAnimalSanctuaryUtils;

[GameService]
public interface IAnimalSanctuaryIAPService
{
    void CheckAndCompletePendingSanctuaryPurchasesOnForceQuits();
}

[GameService]
public interface IAnimalSanctuaryFTUEService
{
    bool ShouldShow(string name);
}

public interface IAnimalSanctuaryFeedModel;
