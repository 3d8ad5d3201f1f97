using System.Collections;

/// <summary>The older game. Coins burst where they are won, and it ends by itself.</summary>
public class ZuvsTreasureGame : ZuvsTreasureGameBase
{
    private const int CoinBurst = 7;

    public static IZuvsTreasureGame? Inst => Sole<ZuvsTreasureGame>.Inst;

    protected override void OnCreated() => Sole<ZuvsTreasureGame>.Claim(this);

    protected override void OnDestroyed() => Sole<ZuvsTreasureGame>.Leave(this);

    protected override IEnumerator DoZuvIntro()
    {
        if (zuvLocator.OrNull()?.Transform is not { } place || Camera.Main is not { } camera)
            return RunIn(Vector3.zero, Vector3.zero);
        var end = place.LocalPosition with { x = camera.ViewportToWorld(new Vector3(1.7f, 0.5f, camera.NearPlane)).x };
        return RunIn(end - new Vector3(5, 0, 0), end);
    }

    protected override void DoubleRewardBannerAboutToShow() => doubleRewardBannerPanel.OrNull()?.GetComponent<Canvas>()?.WorldCamera = Camera.Main;

    protected override void ShowWinTokensFx(ZuvsTreasureCard card, long tokensWon, Vector3 position) =>
        LorvaneGlobals.Inst?.tokenFXTable?.InstantiateParticleSystem(-1, tokensWon, position, 1, CoinBurst);
}
