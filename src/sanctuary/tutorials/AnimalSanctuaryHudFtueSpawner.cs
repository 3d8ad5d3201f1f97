using State = GameStateMachine.State;

/// <summary>Tells what the sanctuary's button on the map is for.</summary>
public sealed class AnimalSanctuaryHudFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IGameStateMachine gameStateMachine)
    : BaseAnimalSanctuaryFtueHandler(ftueService, manager)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_HUD;

    protected override bool ShouldHandle(object? additionalInfo) => AnimalSanctuaryHudFtueSpawner.IsOnMap(gameStateMachine) && ShouldShow;
}

/// <inheritdoc cref="IAnimalSanctuaryHudFtueSpawner"/>
public sealed class AnimalSanctuaryHudFtueSpawner(IGameStateMachine gameStateMachine, IAnimalSanctuaryManager sanctuaryManager, IAnimalSanctuaryFTUEService ftue,
    IAnimalSanctuaryCfgDbWrapper sanctuaryCfgDb) : IAnimalSanctuaryHudFtueSpawner
{
    private bool _isFtueHandled;

    public static bool TryToShowFtue() => Locator.Inst.GetRequiredService<IAnimalSanctuaryHudFtueSpawner>().TryToShowHudFtue();

    public bool IsFtueAvailable() => sanctuaryCfgDb.IsMainHudFtueAllowed() && IsOnMap(gameStateMachine) && !Lesson().IsFinished();

    public bool TryToShowHudFtue()
    {
        if (_isFtueHandled || !IsFtueAvailable())
            return false;
        Lesson().TryHandle(null, null);
        return _isFtueHandled = true;
    }

    internal static bool IsOnMap(IGameStateMachine gameStateMachine) => gameStateMachine.GetState() is State.Island or State.EndOfWorldMain;

    private AnimalSanctuaryHudFtueHandler Lesson() => new(ftue, sanctuaryManager, gameStateMachine);
}
