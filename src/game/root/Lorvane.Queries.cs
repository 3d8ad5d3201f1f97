/// <summary>What others may ask of the table.</summary>
[NotBuilt("table queries")]
public partial class Lorvane
{
    public PlayField GetPlayField() => myPlayField;

    public ClearPlayfieldCards ClearPlayfieldCards() => coreGame.ClearPlayfieldCards();

    public StockCards StockCards() => coreGame.StockCards();

    public PlayfieldCards PlayfieldCards() => coreGame.PlayfieldCards();

    public WastePileCards WastePileCards() => coreGame.WastePileCards();

    public WastePileCards WastePileTwoCards() => coreGame.WastePileTwoCards();

    public IReadOnlyList<ICard> GetCurrentLevelPlayFieldCards() => [];

    public IReadOnlyList<ICard> GetCurrentFaceUpPlayfieldCards() => [];

    public IReadOnlyList<ICard?> GetCurrentFaceUpWasteOrHoldCards() => [];

    public IReadOnlyList<ICard> GetCurrentStockCards() => [];

    public IReadOnlyList<ICard>[] GetCurrentWastePiles(bool countHoldCardAsAdditionalWasteSpotForSimulation) => [];

    public bool IsMatchableNumberedCardFaceUpOnWasteOrHold() => false;

    public bool IsBoomerangActiveForCurrentLorvaneLevel => false;

    public bool IsKangarooCardActiveForCurrentLevel() => false;

    public bool IsCurrentLevelFromEndOfWorld(bool fromZuvsTreasure = false) => false;

    public bool HasDeckBeenInitializedAtLeastOnce() => false;

    public int MustClearCardCount() => 0;

    public int OptionalCardCount() => 0;

    public int GetNumMatchablePFCards() => 0;

    public int NumberOfMokuGoldenCardsInPlayfield() => 0;

    public int NumberOfSharkCardsInPlayfield() => 0;

    public IGameHUD? GetGameHud => null;

    public bool IsGameHudOfTypeGoldStar() => false;

    public void ClearGameHudInstances()
    {
    }

    public GoldStarHUDController? GetGoldStarHUDController() => goldStarHUDController;

    public IHazardFlyingService hazardFlyingService => Neutral.Of<IHazardFlyingService>();

    public IPlayerAssist PlayerAssist() => Neutral.Of<IPlayerAssist>();
}
