/// <summary>Asks the server for the daily bonus. Until it is built there is none.</summary>
[NotBuilt]
public partial class DailyBonusNetwork
{
    public static DailyBonusNetwork Inst { get; } = new();

    public void CheckDailyBonus(bool forceCheck, Action<bool, bool, string>? handler) => handler?.Invoke(false, false, "");

    public void ShowDailyBonusDialog(string msg)
    {
    }

    public void SendDailyBonusLocalNotification()
    {
    }
}
