/// <summary>The large banner across the table.</summary>
[NotBuilt]
public partial class HugeWinBannerController : Component
{
    public static HugeWinBannerController? Inst { get; protected set; }

    public static bool IsShowing => false;

    public bool IsNewBannerCurrentlyPlaying => false;

    public void ConfigureBannerAndPlayShowAnim(string text, PowerUp.PowerUpType type, string sfx, bool setZuvDoubleRewardSprite)
    {
    }

    public Sprite? GetIconForPowerUpType(PowerUp.PowerUpType type) => null;
}

[GameService]
public interface IHugeWinBannerUIService
{
    void ConfigureBannerAndPlayShowAnim(string text, PowerUp.PowerUpType type, string sfx, bool setZuvDoubleRewardSprite);
}
