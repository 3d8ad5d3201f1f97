/// <summary>Sends the player's score in a ranked event.</summary>
[NotBuilt]
public static partial class RankedEventPostScore
{
    public static void CondtionallySendUpdateForQualifiedEvent(string eventId, int score)
    {
    }
}
