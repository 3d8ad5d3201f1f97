/// <summary>Text that rises from the board when something pays.</summary>
[NotBuilt]
public partial class RisingTextFX : Component
{
    public static void RisingText(long amount, Vector3 position, string text, float percentOfBet, float durationOverride,
        GameObject? templateOverride = null)
    {
    }
}
