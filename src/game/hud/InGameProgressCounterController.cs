/// <summary>
/// Keeps the score of one counter type and sends objects flying from cards to the counter. Init
/// subscribes to the card events; a matching card makes FlyFrom ask the view for an object, and Fly
/// animates it. The points are added only when the flight ends, through
/// OnProgressObjectAnimationComplete and SetScore, which also updates the view. The view must be
/// registered before Init, while most other calls tolerate its absence.
/// </summary>
public interface IInGameProgressCounterView : IMonobehaviorView
{
    void SetCounterImage(InGameProgressCounterType type);

    void Show();

    void SetScoreText(string score);

    void PlayPulseAnimation();

    void CreateExplosion();

    /// <summary>Flies from a card to the counter; null if the type has no picture.</summary>
    IAnimateToTarget? CreateProgressObject(InGameProgressCounterType type, Vector3 from);

    void SetUpFxForClubSeasonalEvent(IAnimateToTarget fx);

    /// <param name="changeCounter">Called when the effect has reached its height.</param>
    void ShowGenericTextEffect(string label, Action changeCounter);

    void ShowEffect(InGameProgressCounterEffectType effectType, Action changeCounter);

    void TurnOffAllEffects();

    /// <summary>Null leads back to its own place.</summary>
    void MoveTo(Vector3? place);

    bool DoesSupportProgressType(InGameProgressCounterType type);

    Vector2 GetCounterEffectCurveControlPoint1();

    Vector2 GetCounterEffectCurveControlPoint2();

    float GetCounterEffectCurveSeconds();
}

/// <summary>Counts what a game brings for the running quest. A point counts when it has flown in.</summary>
public sealed class InGameProgressCounterController(ICardsCleared _cardsCleared, ILorvaneApp _lorvaneApp)
    : MonobehaviorViewController<IInGameProgressCounterView>, IInGameProgressCounterController
{
    private const string STREAK_METER_TARGET_COLLECT_ANIM = "cse_seahorse_collect";

    /// <summary>
    /// Cards of other types are ignored. It keeps its value after StopListeningForUpdates.
    /// </summary>
    private InGameProgressCounterType _currentProgressType;
    /// <summary>
    /// Holds only points that have landed; those still in the air are not included.
    /// </summary>
    private int _score;

    public void Init(InGameProgressCounterType type)
    {
        // Removing a handler that was not added does nothing, so this is fine the first time, and
        // on a second Init it keeps each card from being counted twice.
        StopListeningForUpdates();
        (_currentProgressType, _score) = (type, 0);
        _cardsCleared.OnCardCleared += OnCardCleared;
        _lorvaneApp.onSurplusStockCardFanfare += OnSurplusStockCardPlayedFanfare;
        // Undoes an earlier MoveTo. A view must be registered by now, which
        // InGameProgressCounterView sees to before it calls Init.
        _view!.MoveTo(null);
        _view.SetCounterImage(type);
        _view.Show();
        _view.SetScoreText("0");
    }

    public void StopListeningForUpdates()
    {
        _cardsCleared.OnCardCleared -= OnCardCleared;
        _lorvaneApp.onSurplusStockCardFanfare -= OnSurplusStockCardPlayedFanfare;
    }

    public void MoveTo(Vector3 place) => _view?.MoveTo(place);

    /// <summary>
    /// The four named types are accepted without asking the view, as they do not depend on its
    /// picture settings; the others need an entry there.
    /// </summary>
    public bool ShouldInit(InGameProgressCounterType type) => type is InGameProgressCounterType.ScavengerV2 or InGameProgressCounterType.SurplusStock
        or InGameProgressCounterType.Tributes or InGameProgressCounterType.ClubSeasonalEvent || _view?.DoesSupportProgressType(type) == true;

    /// <summary>
    /// Needs both an enabled view and the same type, so it is false for a counter that is set up
    /// but switched off.
    /// </summary>
    public bool IsCounting(InGameProgressCounterType type) => _view is { IsEnabled: true } && _currentProgressType == type;

    public void OnProgressObjectAnimationComplete(int points)
    {
        AddToScore(points);
        _view?.CreateExplosion();
    }

    public void TributeCardCleared(IInGameCard card, int points) => FlyFrom(card, InGameProgressCounterType.Tributes, points);

    public void StreakSegmentCompleted(IAnimateToTarget fx, IClubSeasonalEventTargetView targetView, int points)
    {
        // Returns before fx or the target is touched, so another counter leaves the streak's own
        // display alone.
        if (_currentProgressType != InGameProgressCounterType.ClubSeasonalEvent)
            return;
        targetView.SetTo3D();
        targetView.PlayAnimation(STREAK_METER_TARGET_COLLECT_ANIM);
        _view?.SetUpFxForClubSeasonalEvent(fx);
        Fly(fx, points);
    }

    /// <summary>
    /// Works on landed points only. With 10 on the counter and 3 in the air, doubling gives 20 and
    /// the landing makes 23.
    /// </summary>
    public void MultiplyScore(int multiplier) => SetScore(_score * multiplier);

    public void AddToScore(int points) => SetScore(_score + points);

    /// <summary>
    /// The one way to change a running score, so that text, pulse and sound stay in step; Init sets
    /// its 0 directly and stays silent.
    /// </summary>
    public void SetScore(int score)
    {
        _score = score;
        _view?.SetScoreText($"{_score}");
        _view?.PlayPulseAnimation();
        LorvaneAudio.Inst?.PlaySFXIncrementEventCounter();
    }

    public void ShowGenericTextEffect(string label, Action changeCounter) => _view?.ShowGenericTextEffect(label, changeCounter);

    public void ShowEffect(InGameProgressCounterEffectType effectType, Action changeCounter) => _view?.ShowEffect(effectType, changeCounter);

    public void TurnOffAllEffects() => _view?.TurnOffAllEffects();

    /// <summary>
    /// Without a view the curve falls back to zero values, here and in the two methods below.
    /// </summary>
    public Vector2 GetCounterEffectCurveControlPoint1() => _view?.GetCounterEffectCurveControlPoint1() ?? Vector2.zero;

    public Vector2 GetCounterEffectCurveControlPoint2() => _view?.GetCounterEffectCurveControlPoint2() ?? Vector2.zero;

    public float GetCounterEffectCurveSeconds() => _view?.GetCounterEffectCurveSeconds() ?? 0;

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    /// <summary>Some cards are worth more than one.</summary>
    private static int CountFor(ICard card, InGameProgressCounterType type) => type switch
    {
        InGameProgressCounterType.Ace => card.FaceValueCount(Card.FaceValue.Ace),
        InGameProgressCounterType.King => card.FaceValueCount(Card.FaceValue.King),
        InGameProgressCounterType.Queen => card.FaceValueCount(Card.FaceValue.Queen),
        InGameProgressCounterType.Jack => card.FaceValueCount(Card.FaceValue.Jack),
        InGameProgressCounterType.Hearts => card.SuitCount(Card.Suit.Heart),
        InGameProgressCounterType.Clubs => card.SuitCount(Card.Suit.Club),
        InGameProgressCounterType.Diamonds => card.SuitCount(Card.Suit.Diamond),
        InGameProgressCounterType.Spades => card.SuitCount(Card.Suit.Spade),
        _ => 0,
    };

    private void OnCardCleared(IInGameCard card)
    {
        // One card can bring several points in a single flight. Types outside the faces and suits
        // give 0 here and get their points by other calls.
        if (CountFor(card, _currentProgressType) is > 0 and var count)
            FlyFrom(card, _currentProgressType, count);
    }

    /// <summary>
    /// Worth one point each, and dropped by FlyFrom unless surplus cards are being counted.
    /// </summary>
    private void OnSurplusStockCardPlayedFanfare(IInGameCard card) => FlyFrom(card, InGameProgressCounterType.SurplusStock, 1);

    private void FlyFrom(IInGameCard card, InGameProgressCounterType type, int points)
    {
        // Points are lost on purpose if the counter counts something else; if the view returns no
        // object, nothing flies and nothing is added.
        if (type == _currentProgressType && _view?.CreateProgressObject(type, card.GetPosition()) is { } fx)
            Fly(fx, points);
    }

    private void Fly(IAnimateToTarget fx, int points)
    {
        // The object removes itself on arrival. The points travel in the callback, so each flight
        // adds its own amount whatever the score is by then.
        fx.SetDestroyOnComplete();
        fx.AnimateBezierPathFromEndpoints(GetCounterEffectCurveControlPoint1(), GetCounterEffectCurveControlPoint2(), GetCounterEffectCurveSeconds(),
            () => OnProgressObjectAnimationComplete(points));
    }
}
