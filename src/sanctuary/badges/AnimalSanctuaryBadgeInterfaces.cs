/// <summary>Remembers in which state the player last saw the animals.</summary>
public interface IAnimalSanctuaryAnimalStateBadgeService
{
    /// <summary>Those in other habitats stay as they were last seen; who has gone is forgotten.</summary>
    void SetAnimalStatesSeen(IReadOnlyList<IAnimalSanctuaryAnimalModel> animals);

    bool HasUnseenAnimalHappinessState(IReadOnlyList<IAnimalSanctuaryAnimalModel> animals);

    bool HasUnseenAnimalFeedingState(IReadOnlyList<IAnimalSanctuaryAnimalModel> animals);

    bool IsAnimalHappinessStateSeen(IAnimalSanctuaryAnimalModel? animal);

    bool IsAnimalFeedingStateSeen(IAnimalSanctuaryAnimalModel? animal);
}

/// <summary>Remembers which decorations the player has seen.</summary>
public interface IAnimalSanctuaryNewDecoBadgeService
{
    bool IsInitialized();

    void Init(IReadOnlyList<IAnimalSanctuaryDecoModel> allDecos);

    void SetDecosSeen(IReadOnlyList<IAnimalSanctuaryDecoModel> decos);

    void SetDecoSeen(IAnimalSanctuaryDecoModel deco);

    bool HasUnseenDecos(IReadOnlyList<IAnimalSanctuaryDecoModel> decos);

    bool IsDecoSeen(IAnimalSanctuaryDecoModel deco);

    bool ShouldDecoBadgeShow(IAnimalSanctuaryDecoModel deco);

    /// <summary>Not before the guide has explained decorations.</summary>
    bool IsDecoBadgingAllowed();
}

/// <summary>Remembers which habitats the player has entered.</summary>
public interface IAnimalSanctuaryNewHabitatBadgeService
{
    bool IsInitialized();

    bool IsHabitatSeen(IAnimalSanctuaryHabitatModel habitat);

    bool HasUnseenHabitats(IReadOnlyList<IAnimalSanctuaryHabitatModel> habitats);

    void SetHabitatSeen(IAnimalSanctuaryHabitatModel? habitat);
}
