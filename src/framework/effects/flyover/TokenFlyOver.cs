/// <summary>
/// Coins or gems that burst out of a reward, fly one by one to the place where they are counted, and count the balance up as they land.
/// </summary>
public partial class TokenFlyOver : Component
{
    public enum TokenType
    {
        coin,
        gem,
    }

    private const int CoinBurstEntry = 6;

    public GameObject? coinSplashPrefab;
    public string startSFX = "SFX_cardBonus";
    public string loopStartSFX = "SFX_tokenLoop";
    public string loopEndSFX = "SFX_tokenLoopEnd";
    public float loopFadeOutInSec = 0.1f;

    /// <summary>Seconds between the burst and the first departure.</summary>
    public float delay = 0.9f;
    public float speed = 1.2f;
    public float accel = 1;
    public float accelFactor = 2;

    /// <summary>The greatest part of the way that a coin goes in one frame.</summary>
    public float speedCap = 0.01f;
    public float delayBetweenParticles = 0.1f;
    public int maxFlyParticles = 10;

    private Transform? _flyDestination;
    private Vector3 _lastDestPos;
    private Vector3 _lastEndPos;
    private CoroutineHandle? _changeCoinsCoro;
    private TokenType _tokenType;
    private Camera? _mainCam;
    private Label? _tokenText;

    public void Init(TokenType tokenType) => _tokenType = tokenType;

    /// <param name="flyDestination">Without one the burst plays in its place and nothing flies.</param>
    /// <param name="withAnim">Whether the text counts up; it is left alone otherwise.</param>
    /// <param name="isEffectForPrizeMatch">All particles fly, sooner and without a sound.</param>
    /// <param name="finishedCallback">Told of the first landing, for a prize match only.</param>
    /// <param name="animCompleteCallback">Told when the whole flight is over.</param>
    public void Fly(Transform? flyDestination, Label? tokenTextOverride, bool withAnim, GameObject? prefabOverride, bool updateVexoHud,
        bool isEffectForPrizeMatch, Transform? parent, Action? finishedCallback, Action? animCompleteCallback)
    {
        if (!this.Exists())
            return;
        Reset();
        (_mainCam, _flyDestination) = (Camera.Main, flyDestination);
        _tokenText = tokenTextOverride.Exists() ? tokenTextOverride : VexoHud.Inst.OrNull()?.tokenBalanceText;
        if (prefabOverride.Exists())
            coinSplashPrefab = prefabOverride;
        if (!coinSplashPrefab.Exists() && LorvaneGlobals.Inst.Exists())
            coinSplashPrefab = LorvaneGlobals.Inst.tokenFXTable.OrNull()?.fxEntries.ElementAtOrDefault(CoinBurstEntry)?.particleSystemPrefab;
        if (!coinSplashPrefab.Exists())
        {
            HOKU.Error("There is no effect to fly", HOKU.Topic.MISC, GameObject.Path);
            animCompleteCallback?.Invoke();
            return;
        }

        var coinSplash = Instantiate(coinSplashPrefab, parent.OrNull(), true);
        coinSplash.Transform.LocalPosition = Vector3.zero;
        var coinParticles = coinSplash.GetComponent<ParticleSystem>()!;
        if (isEffectForPrizeMatch)
            maxFlyParticles = coinParticles.Effect.MaxParticles;
        else
            Play(startSFX);
        PlaceBefore(coinSplash.Transform, parent.Exists() ? parent : Transform);
        if (flyDestination.Exists())
            UpdateMgr.Inst.StartSequence(DoFlyCoinsToTarget(
                coinParticles, withAnim, updateVexoHud, isEffectForPrizeMatch, finishedCallback, animCompleteCallback));
        else
            Destroy(coinSplash, coinParticles.Effect.Duration + coinParticles.Effect.Life.To);
    }

    public void Reset()
    {
        _changeCoinsCoro?.StopIncludingAllWaitHandles();
        (_changeCoinsCoro, _lastDestPos, _lastEndPos) = (null, Vector3.zero, Vector3.zero);
    }

    /// <summary>The destination, in the space of the burst.</summary>
    public Vector3 GetEndPos(ParticleSystem? coinParticleSystem, GameObject? coinSplash)
    {
        if (!this.Exists() || !coinParticleSystem.Exists() || !coinSplash.Exists() || !_flyDestination.Exists())
            return _lastEndPos;
        var destination = _flyDestination.Position;
        if (_lastDestPos != Vector3.zero && destination == _lastDestPos)
            return _lastEndPos;
        _lastDestPos = destination;
        var splash = coinSplash.Transform;
        var pixel = WindowPlace.Of(_flyDestination, _mainCam);
        var goal = WindowPlace.IsFlat(splash) || !_mainCam.Exists()
            ? new Vector3(pixel.x, pixel.y, splash.Position.z)
            : _mainCam.ScreenToWorld(new Vector3(pixel.x, pixel.y, MathUtil.Abs(splash.Position.z)));
        return _lastEndPos = splash.InverseTransformPoint(goal);
    }

    /// <summary>What lies flat on the window keeps its size wherever it starts; anything else is drawn nearer along the line of sight.</summary>
    private void PlaceBefore(Transform splash, Transform parent)
    {
        if (WindowPlace.IsFlat(splash))
        {
            var place = WindowPlace.Of(parent, _mainCam);
            splash.Position = new Vector3(place.x, place.y);
            splash.Rotation = Quaternion.identity;
            splash.LocalScale = Vector3.one;
            splash.LocalScale = MathUtil.DivideXYZ(Vector3.one * WindowPlace.UnitSize, splash.LossyScale);
            return;
        }
        var toParent = parent.Position - (_mainCam.Exists() ? _mainCam.Transform.Position : Vector3.zero);
        var nearness = Lorvane.Inst.Exists() && Lorvane.Inst.uiRoot.Exists() ? Lorvane.Inst.uiRoot.LocalScale.z : 1;
        splash.Position = parent.Position - toParent + toParent / nearness;
    }

    private static void Play(string cue) => Jukebox.InstNoCreate?.PlaySFX(cue);
}
