public sealed class MoreCardsUseCheck(ILorvaneApp _lorvane, IMoreCardsCost _cost, IStoreInventory _inventory, IUndoAction _undo) : IMoreCardsUseCheck
{
    /// <summary>A game that is about to end takes no more payments. A player who lacks the coins is shown the way to more.</summary>
    public bool CanUse() => _lorvane.GetStockCardsCount() < 1 && !_undo.IsUndoing && Lorvane.Inst is not { IsGameEnding: true }
        && (_inventory.GetInventoryCountForRewardType(RewardType.MORE_CARDS) > 0
            || _lorvane.UserCanWager(_cost.GetCoinCost().PriceToCharge(), "more_cards"));
}
