namespace HomeScreenFlow.Steps;

public class PushNotifOptInDialog
{
    private const string Source = "island_map";

    public virtual void DoStep() => Locator.Inst.GetRequiredService<ILorvaneNotificationOptInManager>().TryTriggerOptInDialog(Source);
}
