namespace Simulation;

/// <summary>Plays a board again and again, to tell how often it is won.</summary>
public interface ISolitaireSimulator
{
    float ApproximatedWinRate { get; }

    int NumGamesSimulated { get; }

    IReadOnlyList<ICard> InitialPlayfieldCards { get; }

    IReadOnlyList<ICard> InitialStockCards { get; }

    void SimulateGames(int numGames, bool shouldRecordFirstWinOrLoss);

    void ResetWinRate();
}

/// <summary>A board that changes something before each simulated game.</summary>
public interface ISimulationModifier
{
    void OnBeforeRunEachSimulation(ISimulationModifierReceiver receiver);
}

/// <summary>What may be changed; it lasts for one game.</summary>
public interface ISimulationModifierReceiver
{
    void OverrideStockCardType(int index, Card.CardType type, bool ignoreIfAlreadyOverridden);

    void OverridePlayfieldCardType(int index, Card.CardType type, bool ignoreIfAlreadyOverridden);

    void SetRemovedStockCount(int minusCount);
}

/// <summary>What a simulated player sees. The lists are those of the game itself.</summary>
public interface ISimulatedPlayerInput
{
    List<SimulatedCard> UprightPfCards { get; }

    /// <summary>One entry for each waste pile; it may be empty.</summary>
    List<SimulatedCard?> ActiveWasteCards { get; }

    /// <summary>The cards below the active ones, from the bottom up.</summary>
    List<SimulatedCard>[] CoveredWastePiles { get; }

    SimulatedCard[] InitialPfCards { get; }
}
