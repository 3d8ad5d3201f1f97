/// <summary>The sounds of the game's moments.</summary>
[NotBuilt]
public partial class LorvaneAudio : Component
{
    public static LorvaneAudio? Inst { get; protected set; }

    public void PlaySFXMiniMokuSurprisedRandom()
    {
    }

    public void PlaySFXMiniMokuSaved()
    {
    }

    public void PlaySFXMiniMokuFail()
    {
    }

    public void PlaySFXIncrementEventCounter()
    {
    }

    public void PlaySFXMiniMokuWooHoo()
    {
    }

    public void PlaySFXIncrementStart(float pitchFactor)
    {
    }

    public void PlaySFXLeafBurst()
    {
    }

    public void PlaySFXPrizeMatchWin()
    {
    }

    public void PlaySFXPrizeMatchJackpot()
    {
    }

    public void PlaySFXUpgrade()
    {
    }

    public void PlaySFXPowerUpGeneral()
    {
    }

    public void PlaySFXCheck()
    {
    }

    public void PlaySFXConchCall()
    {
    }

    public void PlaySFXBongo()
    {
    }

    public void PlaySFXdogBarkFast()
    {
    }

    public void PlaySFXdogBarkSlow()
    {
    }

    public void PlaySFXmagicExplosion()
    {
    }

    public void PlaySFXminiHappy01()
    {
    }

    public void PlaySFXminiHappy02()
    {
    }

    public void PlaySFXMokuBarOrderComplete()
    {
    }

    public void PlaySFXchestOpen()
    {
    }

    public void PlaySFXchestClose()
    {
    }

    public void PlaySFXperfectGame()
    {
    }
}
