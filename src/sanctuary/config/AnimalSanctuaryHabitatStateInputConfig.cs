/// <summary>What goes on in a habitat.</summary>
public enum AnimalSanctuaryHabitatState
{
    None = 0,
    Default = 1,
    FTUE_Deco = 2,
    HabitatInfo = 3,
    AnimalStatsInfo = 4,
    DecoSelection = 5,
    FeedingTime = 6,
    KibbleShop = 7,
    FTUE_Animal = 8,
    Animal_Growth = 9,
    Animal_Release = 10,
    FTUE_Default = 11,
}

public interface IAnimalSanctuaryHabitatStateInputConfig
{
    AnimalSanctuaryHabitatState State { get; }

    bool ExitButton { get; }

    bool FeedingButtons { get; }

    bool HabitatInfoButton { get; }

    bool Animals { get; }

    bool Decos { get; }

    bool LockedSigns { get; }

    bool ClubChatButton { get; }

    bool HabitatThreePanelFtueButton { get; }
}

/// <summary>What the player may touch meanwhile.</summary>
[Serializable]
public class AnimalSanctuaryHabitatStateInputConfig : ElementWithInspectorName, IAnimalSanctuaryHabitatStateInputConfig
{
    public AnimalSanctuaryHabitatState state;
    public bool _exitButton;
    public bool _feedingButtons;
    public bool _habitatInfoButton;
    public bool _animals;
    public bool _decos;
    public bool _lockedSigns;
    public bool _clubChatButton;
    public bool _habitatThreePanelFtueButton;

    public AnimalSanctuaryHabitatState State => state;

    public bool ExitButton => _exitButton;

    public bool FeedingButtons => _feedingButtons;

    public bool HabitatInfoButton => _habitatInfoButton;

    public bool Animals => _animals;

    public bool Decos => _decos;

    public bool LockedSigns => _lockedSigns;

    public bool ClubChatButton => _clubChatButton;

    public bool HabitatThreePanelFtueButton => _habitatThreePanelFtueButton;
}
