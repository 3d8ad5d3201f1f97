/// <summary>What the game tells those who follow it.</summary>
public partial class Lorvane
{
    /// <summary>
    /// Like the other events here, this is null until someone subscribes, so raise it with a null
    /// check. Other types can only subscribe, because an event can be raised only inside its own
    /// class.
    /// </summary>
    public event Dispatcher.Callback? onLeaderboardEventProgress;

    public event Action? onBeforeFlipIndividualStockCard;

    public event Action? onAfterFlipNextStockCardOrCards;

    /// <summary>
    /// The card may be null, so handlers must check it before use.
    /// </summary>
    public event Action<Card?>? flipNextStockCardForTutorialTrigger;

    /// <summary>
    /// Hands over the interface, so a handler that needs a Card has to test for one.
    /// </summary>
    public event Action<IInGameCard>? onSurplusStockCardFanfare;

    public event Action<bool, Card>? playfieldCardClicked;

    public event Action<Card>? onCardClearFromVolcano;

    public event Action? onCameraShakeBegin;

    public event Action? onCameraShakeEnd;

    public event Action? onPlayfieldCardsKnown;

    public event Action? onFinishedDealing;

    public event Action? onIncreaseStreakCounter;

    /// <summary>
    /// The count can arrive without a card, as the first argument may be null.
    /// </summary>
    public event Action<Card?, int>? onStreakCountChange;

    public event Action<Card>? onClearedPlayfieldCard;

    public event Action? onFinishMokuFireShow;

    public event Action? onFinishMokuBlackOrRedShow;

    public event Action? onFinishVolcanoShow;

    public event Action? onFinishMokuFlowerBlossomShow;

    public event Action? onFlipMokuBlackOrRedToWastePile;

    public event Action? onFlipVolcanoCardToWastePile;

    public event Action? onFlipWildCardToWastePile;

    /// <summary>
    /// Handlers must accept null here too.
    /// </summary>
    public event Action<Card?>? onNotifyMissedCard;

    public event Action<PredeterminedGameDataContainers.SimulationResult>? OnPredetermineGameRunComplete;

    public event Action? onUndoFlipStockCard;

    /// <summary>The guide has landed.</summary>
    public event Dispatcher.Callback? onMokuLanded;

    public event Action? onStartAfterLogin;
}
