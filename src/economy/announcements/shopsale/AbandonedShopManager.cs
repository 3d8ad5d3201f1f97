/// <summary>
/// Allows the offer only after a visit to the shop, with no purchase this session, the shop closed
/// and the game in one of two states.
/// </summary>
public interface IAbandonedShopManager
{
    bool IS_DIPS_ELIGIBLE_TO_SHOW();
}

/// <summary>Whether the player has looked around the shop and left without buying.</summary>
public sealed class AbandonedShopManager(IShopBehaviorController _shopBehaviorController, IGameStateMachine _gameStateMachine) : IAbandonedShopManager
{
    /// <summary>
    /// The or belongs to the pattern after is, so both states still need the three shop conditions.
    /// </summary>
    public bool IS_DIPS_ELIGIBLE_TO_SHOW() => _shopBehaviorController.HasViewedShop(false)
        && _shopBehaviorController.CurrentSessionSuccessfulPurchaseCount() == 0
        && !_shopBehaviorController.IsShopViewOpen()
        && _gameStateMachine.GetState() is GameStateMachine.State.Island or GameStateMachine.State.EndOfWorldMain;
}
