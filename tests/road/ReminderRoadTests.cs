namespace Tests.Road;

public sealed class ReminderRoadTests : IDisposable
{
    private const string Banner = "Reminder/panel";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-reminder").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AReminderWaitsUntilTheLevelIsOver()
    {
        using var player = RoadPlayer.AtLevel(8, folder, 3);
        player.ChooseLevel();
        player.BeginLevel();
        player.WaitForTable();
        Services.Of<ILNManager>().SendNotification(1, "reminder_free_coins_title", "reminder_free_coins_1", CurrentTime.NowUTC());
        player.Step(600);
        Assert.Null(player.Find(Banner));

        player.PlayLevel();
        player.ReturnToMap();
        player.StepUntil("the reminder slides in", () => player.Find(Banner) != null);
        player.Step(60);
        player.Click(Banner);
        player.StepUntil("it goes", () => player.Find(Banner) == null);
        player.AssertContent();
    }
}
