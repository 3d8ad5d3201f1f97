public sealed class MoreCardsUseCheck(ILorvaneApp _lorvane, IMoreCardsCost _cost, IStoreInventory _inventory, IUndoAction _undo) : IMoreCardsUseCheck
{
    /// <summary>A player who lacks the coins is shown the way to more.</summary>
    public bool CanUse() => _lorvane.GetStockCardsCount() < 1 && !_undo.IsUndoing
        && (_inventory.GetInventoryCountForRewardType(RewardType.MORE_CARDS) > 0
            || _lorvane.UserCanWager(_cost.GetCoinCost().PriceToCharge(), "more_cards"));
}
