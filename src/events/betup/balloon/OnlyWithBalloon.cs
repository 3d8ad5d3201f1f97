/// <summary>What belongs to the balloon stays away while the jeep drives in its place.</summary>
public sealed class OnlyWithBalloon : Component
{
    protected override void OnCreated()
    {
        if (Services.Of<IBetUpService>().GetBetUpV2() is { } betUp && betUp.GetTheme(betUp.GetCurEventFromCalendar()) != BetupTheme.Default)
            GameObject.SetActive(false);
    }
}
