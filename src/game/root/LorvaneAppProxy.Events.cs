/// <summary>
/// The events of the table. A handler that comes while there is no table is dropped, so subscribe once the game's scene is up.
/// </summary>
public partial class LorvaneAppProxy
{
    public event Action onAfterFlipNextStockCardOrCards
    {
        add => Game?.onAfterFlipNextStockCardOrCards += value;
        remove => Live?.onAfterFlipNextStockCardOrCards -= value;
    }

    public event Action<IInGameCard> onSurplusStockCardFanfare
    {
        add => Game?.onSurplusStockCardFanfare += value;
        remove => Live?.onSurplusStockCardFanfare -= value;
    }

    public event Action<bool, Card> playfieldCardClicked
    {
        add => GameFor("onPlayfieldCardClick")?.playfieldCardClicked += value;
        remove => Live?.playfieldCardClicked -= value;
    }

    public event Action<Card> onCardClearFromVolcano
    {
        add => GameFor("onCardClearFromVolcano")?.onCardClearFromVolcano += value;
        remove => Live?.onCardClearFromVolcano -= value;
    }

    public event Action<Card?, int> onStreakCountChange
    {
        add => GameFor("onStreakCountChange")?.onStreakCountChange += value;
        remove => Live?.onStreakCountChange -= value;
    }

    public event Action<Card> onClearedPlayfieldCard
    {
        add => GameFor("onCardCleared")?.onClearedPlayfieldCard += value;
        remove => Live?.onClearedPlayfieldCard -= value;
    }

    public event Action onFinishMokuFireShow
    {
        add => GameFor("onFinishMokuFireShow")?.onFinishMokuFireShow += value;
        remove => Live?.onFinishMokuFireShow -= value;
    }

    public event Action onFinishMokuBlackOrRedShow
    {
        add => GameFor("onFinishMokuBlackOrRedShow")?.onFinishMokuBlackOrRedShow += value;
        remove => Live?.onFinishMokuBlackOrRedShow -= value;
    }

    public event Action onFlipMokuBlackOrRedToWastePile
    {
        add => Game?.onFlipMokuBlackOrRedToWastePile += value;
        remove => Live?.onFlipMokuBlackOrRedToWastePile -= value;
    }

    public event Action onFinishVolcanoShow
    {
        add => GameFor("onFinishVolcanoShow")?.onFinishVolcanoShow += value;
        remove => Live?.onFinishVolcanoShow -= value;
    }

    public event Action onFlipVolcanoCardToWastePile
    {
        add => Game?.onFlipVolcanoCardToWastePile += value;
        remove => Live?.onFlipVolcanoCardToWastePile -= value;
    }

    public event Action onFlipWildCardToWastePile
    {
        add => GameFor("onFlipWildCardToWastePile")?.onFlipWildCardToWastePile += value;
        remove => Live?.onFlipWildCardToWastePile -= value;
    }

    public event Action onFinishMokuFlowerBlossomShow
    {
        add => GameFor("onMokuFlowerBlossomRemovedFromWaste")?.onFinishMokuFlowerBlossomShow += value;
        remove => Live?.onFinishMokuFlowerBlossomShow -= value;
    }

    public event Action onCameraShakeBegin
    {
        add => GameFor("onCameraShakeBegin")?.onCameraShakeBegin += value;
        remove => Live?.onCameraShakeBegin -= value;
    }

    public event Action onCameraShakeEnd
    {
        add => GameFor("onCameraShakeEnd")?.onCameraShakeEnd += value;
        remove => Live?.onCameraShakeEnd -= value;
    }

    public event Action<PredeterminedGameDataContainers.SimulationResult> OnPredetermineGameRunComplete
    {
        add => GameFor("OnPredetermineGameRunComplete")?.OnPredetermineGameRunComplete += value;
        remove => Live?.OnPredetermineGameRunComplete -= value;
    }

    private static Lorvane? GameFor(string eventName)
    {
        var game = Game;
        if (game is null)
            HOKU.Error($"App does not exist to register {eventName} event, event NOT registered", HOKU.Topic.SOLITAIRE_GAME);
        return game;
    }
}
