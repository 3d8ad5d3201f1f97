/// <summary>One place of the board: covered by leaves until it is tapped.</summary>
public class PrizeMatchTileItem : Component
{
    public Image? tileImageObj;
    public GameObject? leavesParent;
    public GameObject? leavesBurst;
    public GameObject? questionMarkObject;
    public GameObject? sandFxObj;

    /// <summary>The glow of two equal tiles.</summary>
    public GameObject? electricEffect;
    public GameObject? startBurstEffect;
    public GameObject? sandObject;
    public GameObject? burstExplosion;
    public TokenFlyOver? tokenFlyOver;
    public Animator? tileItemBounceAnim;

    /// <summary>
    /// Written when the tile is revealed. The celebration compares it with the winner to tell the
    /// winning tiles from the rest.
    /// </summary>
    [NotStored]
    public string tileTier = "";

    public void InitializeTile()
    {
        Set(true, leavesParent, questionMarkObject);
        Set(false, startBurstEffect, electricEffect, leavesBurst, sandFxObj, tileImageObj.OrNull()?.GameObject);
    }

    /// <summary>
    /// Tier, picture and leaves change at once, while the completion is handed to the flight
    /// towards the prize. The board uses it to tick the prize's box, so that step depends on
    /// tokenFlyOver being set.
    /// </summary>
    public void ChangeTileSprite(string tier, Sprite? sprite, Transform? locator, GameObject? trailEffect, Action completion)
    {
        tileTier = tier;
        Set(false, leavesParent, questionMarkObject);
        Set(true, leavesBurst, sandFxObj, tileImageObj.OrNull()?.GameObject);
        LorvaneAudio.Inst.OrNull()?.PlaySFXLeafBurst();
        tileImageObj?.Sprite = sprite;
        tokenFlyOver?.Fly(locator, null, withAnim: false, trailEffect, updateVexoHud: false, isEffectForPrizeMatch: true, Transform, completion, null);
    }

    public void PlayTwoMatchHighlight(string pulseState)
    {
        Set(true, electricEffect);
        tileItemBounceAnim?.Play(pulseState);
    }

    /// <summary>
    /// Leaves the tile lifted above the dark background. The celebration lowers it again with
    /// ToggleCanvasEffect(false).
    /// </summary>
    public void PlayThreeMatchHighlight(string winState)
    {
        Set(false, electricEffect, sandObject);
        Set(true, startBurstEffect, burstExplosion);
        ToggleCanvasEffect(true);
        tileItemBounceAnim?.Play(winState);
    }

    /// <summary>Puts an object above what darkens the board, or back.</summary>
    public static void Lift(GameObject one, bool isOn)
    {
        var canvas = one.GetComponent<Canvas>();
        if (canvas == null)
        {
            // Looked up before the new canvas is added, because the search starts at the object
            // itself and would then find that one. A board with sorting order 10 gives 11 here;
            // without a parent canvas the order is 1.
            var board = one.GetComponentInParent<Canvas>(true);
            canvas = one.AddComponent<Canvas>();
            (canvas.SortingLayer, canvas.SortingOrder) = (board?.SortingLayer ?? canvas.SortingLayer, (board?.SortingOrder ?? 0) + 1);
        }
        // The added canvas stays on the object, so later calls only switch its sorting on or off.
        canvas.OverrideSorting = isOn;
    }

    public void ToggleCanvasEffect(bool isOn)
    {
        Lift(GameObject, isOn);
        // Lowering also stops the animator, which ends the win animation. Lifting leaves the
        // animator alone, since the caller plays a state right after it.
        if (!isOn)
            tileItemBounceAnim?.Enabled = false;
    }

    public void StopAllAnims()
    {
        tileItemBounceAnim?.Enabled = false;
        Set(false, electricEffect);
    }

    /// <summary>
    /// Parts that are not assigned are skipped, so a tile may lack some of its effects.
    /// </summary>
    private static void Set(bool isOn, params ReadOnlySpan<GameObject?> objects)
    {
        foreach (var one in objects)
            one?.SetActive(isOn);
    }
}
