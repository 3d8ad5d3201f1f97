public sealed class UndoUseCheck(ILorvaneApp _lorvane, IUndoCost _cost, IStoreInventory _inventory) : IUndoUseCheck
{
    /// <summary>Seconds between two undos.</summary>
    private const float Spacing = 0.5f;

    /// <summary>A player who lacks the coins is shown the way to more.</summary>
    public bool CanUse() => GameAllowsUndo()
        && (_inventory.GetInventoryCountForRewardType(RewardType.UNDO) > 0 || _lorvane.UserCanWager(_cost.GetCoinCost(true), "undo"));

    private bool GameAllowsUndo() => Lorvane.Inst is { isPlayingGame: true } game && !game.IsCardInMotion() && game.GetMyUndoInfos().Count > 0
        && _lorvane.ShouldCheckInput() && Services.Of<IUndoAction>() is { IsUndoing: false } undo && Clock.Time - undo.LastFlickTime > Spacing;
}
