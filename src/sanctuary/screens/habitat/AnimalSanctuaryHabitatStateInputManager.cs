/// <summary>
/// Tells which parts of the habitat screen may be tapped in its current state. SetState records the
/// state, and each question goes through Allows, which looks up that state's row in the
/// configuration and reads one flag from it. Nothing is cached, so an answer holds only until the
/// next SetState and should be asked for at the moment of the tap.
/// </summary>
public interface IAnimalSanctuaryHabitatStateInputManager
{
    AnimalSanctuaryHabitatState CurrentState { get; }

    /// <summary>The one before the last change, also if that changed nothing.</summary>
    AnimalSanctuaryHabitatState PriorState { get; }

    void SetState(AnimalSanctuaryHabitatState state);

    bool CanClickExitButton();

    bool CanClickFeedingButtons();

    bool CanClickHabitatInfoButton();

    bool CanClickAnimals();

    bool CanClickDecos();

    bool CanClickLockedSigns();

    bool CanClickClubChatButton();

    bool CanClickHabitatThreePanelFtueButton();
}

/// <summary>Asks the table of the configuration, where a state without a row allows nothing.</summary>
public sealed class AnimalSanctuaryHabitatStateInputManager(IAnimalSanctuaryCfgDbWrapper configDb) : IAnimalSanctuaryHabitatStateInputManager
{
    /// <summary>
    /// Starts at the enum's zero value until SetState is called.
    /// </summary>
    public AnimalSanctuaryHabitatState CurrentState { get; private set; }

    public AnimalSanctuaryHabitatState PriorState { get; private set; }

    /// <summary>
    /// The right side is read in full before anything is assigned, so the old state isn't lost.
    /// Setting B twice after A leaves B in both.
    /// </summary>
    public void SetState(AnimalSanctuaryHabitatState state) => (PriorState, CurrentState) = (CurrentState, state);

    public bool CanClickExitButton() => Allows(static row => row.ExitButton);

    public bool CanClickFeedingButtons() => Allows(static row => row.FeedingButtons);

    public bool CanClickHabitatInfoButton() => Allows(static row => row.HabitatInfoButton);

    public bool CanClickAnimals() => Allows(static row => row.Animals);

    public bool CanClickDecos() => Allows(static row => row.Decos);

    public bool CanClickLockedSigns() => Allows(static row => row.LockedSigns);

    public bool CanClickClubChatButton() => Allows(static row => row.ClubChatButton);

    public bool CanClickHabitatThreePanelFtueButton() => Allows(static row => row.HabitatThreePanelFtueButton);

    private bool Allows(Func<IAnimalSanctuaryHabitatStateInputConfig, bool> what) =>
        configDb.GetHabitatStateInputConfig(CurrentState) is { } row && what(row);
}
