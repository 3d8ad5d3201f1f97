/*
 * Plays a short tribute animation where a card lies on the table. LoadAndShow gets hold of the
 * sole instance and calls Show, which starts a sequence that clones the prefab, plays it, waits
 * and destroys the clone. Each call has its own clone, so several can run at once.
 */
using System.Collections;

/// <summary>A tribute springs from the card under which it lay.</summary>
public class PerkTributeCardFX : Component
{
    private const float SecondsForOne = 1.5f, SecondsForMore = 2.5f;

    public GameObject? fxPrefab;

    public static PerkTributeCardFX? Inst => Sole<PerkTributeCardFX>.Inst;

    /// <summary>
    /// The first false asks for no call on failure, which is why the callback takes fx as present.
    /// </summary>
    public static void LoadAndShow(Card card, int play) => Sole<PerkTributeCardFX>.Use(fx => fx!.Show(card, play), false, false);

    public void Show(Card card, int tributeCount) => UpdateMgr.Inst.StartSequence(DoShow(card, tributeCount));

    protected override void OnCreated() => Sole<PerkTributeCardFX>.Claim(this);

    protected override void OnDestroyed() => Sole<PerkTributeCardFX>.Leave(this);

    private IEnumerator DoShow(Card card, int tributeCount)
    {
        var copy = Instantiate(fxPrefab!);
        copy.Transform.Position = card.Transform.Position;
        copy.SetActive(true);
        // One tribute gets the plain animation; 2 or more get the golden one, a banner with the
        // number and a longer stay.
        var isGolden = tributeCount >= 2;
        copy.GetComponentInChildren<Animator>(true)!.Play(isGolden ? "TributeCard_spawn_golden" : "TributeCard_spawn");
        if (isGolden)
            HugeWinBannerController.Inst?.ConfigureBannerAndPlayShowAnim(
                Text.Inst.TranslateIfContains("plus_tribute", [$"{tributeCount}"]), PowerUp.PowerUpType.None, "SFX_perfectGame", false);
        yield return isGolden ? SecondsForMore : SecondsForOne;
        Destroy(copy);
    }
}
