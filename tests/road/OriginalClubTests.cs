namespace Tests.Road;

/// <summary>The clubs' home and chat in their first form, as the configuration can bring them back.</summary>
public sealed class OriginalClubTests : IDisposable
{
    private const string Door = "club button/panel/button", Resend = "entry(Clone)/resend";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-original").FullName;

    /// <summary>The next test finds the tables as they are.</summary>
    public void Dispose()
    {
        Resources.UnloadAll();
        TestFolder.Remove(folder);
    }

    [Fact]
    public void OneCanLiveInThem()
    {
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        ClubsCfg.Inst!.clubsVersion = ClubsVersion.V1;
        LorvaneGlobals.Inst!.ChatCfgDBV2!.isV21Enabled = false;
        ChatManager.Inst.TryShow();
        ClubMember.Join(player);
        player.Click(Door);
        foreach (var lesson in new[] { "clubhouse", "perks", "end of the perks" })
        {
            player.StepUntil($"the guide speaks of the {lesson}", static () => RoadPlayer.IsGuideSpeaking);
            player.FollowGuide();
            player.StepUntil("he has said it", static () => !RoadPlayer.IsGuideSpeaking);
            player.Step(60);
            player.Click("Club Home/panel/close");
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.Find(Door) != null);
            player.Step(60);
            player.Click(Door);
        }
        player.StepUntil("the home tells the time left", () => player.Find("Club Home/panel/close") != null);
        player.Step(60);

        player.Click(ClubMember.Chat);
        player.StepUntil("the chat opens", () => player.Find("window/send") != null);
        player.Step(60);
        ClubChatScreen.Inst!.inputField!.Text = "Hello";
        player.Click("window/send", 2);
        player.StepUntil("the server has it once", static () => Rows("Hello") is [{ IsUnconfirmed: false }]);
        Assert.Null(player.Find(Resend));
        player.Click("screen/close");
        player.Step(120);
        player.PressBack();
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);

        ClubsNetwork.Inst.LeaveClub(PlayerData.GetPlayerData().userId!, null);
        player.Click(ClubMember.Chat);
        player.StepUntil("he hears that the club has let him go", () => player.Find("buttons/ok") != null);
        player.Step(60);
        player.Click("buttons/ok");
        player.StepUntil("its chat is gone", static () => ClubChatScreen.Inst == null);
        player.AssertContent();
    }

    private static List<ChatV2MessageSlotModel> Rows(string words) => ((ChatUIController)ClubChatScreen.Inst!).Messages.Where(slot => slot.Msg.content == words).ToList();
}
