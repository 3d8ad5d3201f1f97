namespace HomeScreenFlow.Steps;

public class DailyBonusMessage
{
    /// <summary>The answer comes whenever it comes.</summary>
    public virtual void DoStep() => DailyBonusNetwork.Inst.CheckDailyBonus(true, static (shouldShowDialog, shouldShowLocalNotif, msg) =>
    {
        if (shouldShowDialog)
            DailyBonusNetwork.Inst.ShowDailyBonusDialog(msg);
        if (shouldShowLocalNotif)
            DailyBonusNetwork.Inst.SendDailyBonusLocalNotification();
    });
}
