using System.Text;
using LorvaneGame.Network;
using Server;

namespace Tests.Road;

/// <summary>What others write reaches the player through the backend, and not all of them mean well.</summary>
public sealed class StrangerRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-strangers").FullName;
    private readonly Watch clock = new(2027, 1, 7);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void OneBadRecordHidesNoOtherAndNoNameFillsTheScreen()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        player.StepUntil("there are letters", static () => InboxManager.Inst.MsgCount > 1);
        var letters = ReadInbox();
        Alter("inbox", @"\""title\"":\""", @"\""title\"":\""\ud83d");
        Assert.Equal(letters, ReadInbox());

        Alter("clubs/members", "\"name\":\"", "\"name\":\"<size=999>A\",\"was\":\"", "\"joinTime\":", "\"joinTime\":[],\"unread\":");
        ClubhouseUIV2Controller.ShowMyClub();
        ClubMemberEntryV2UI[] rows = [];
        player.StepUntil("the members are listed", () => (rows = [.. SceneManager.FindComponents<ClubMemberEntryV2UI>()]).Length > 1);
        player.Step(60);
        Assert.Equal(ClubsCachedDataCenter.Inst.MyClub!.memberCount - 1, rows.Length);
        Assert.Contains(rows, static row => row.nameTextUI!.Text == "size=999A");

        int ReadInbox()
        {
            player.Click("inbox button/panel/button");
            player.StepUntil("the inbox has looked", () => player.Find("letters-tab") != null);
            player.Step(60);
            player.PressBack();
            return InboxManager.Inst.MsgCount;
        }
    }

    /// <summary>The requests are those of the game itself, whose signature holds.</summary>
    [Fact]
    public void WhoSignsInUnderHisOwnNameReachesNothingOfAnother()
    {
        string[] people = ["Marlu", "Runa"];
        var ids = Array.ConvertAll(people, name =>
        {
            Household.MoveIn(folder, clock, name, 60, null);
            using var visit = RoadPlayer.Return(folder, clock);
            return PlayerData.GetPlayerData().userId!;
        });
        using var player = RoadPlayer.Return(folder, clock);
        string[] documents = [.. LorvaneSyncNamespaces.GetAllNamespaces().Select(static one => one.Namespace)];
        Assert.Equal([nameof(CollectionSyncNamespace)], documents.Where(document => IsGiven(document, ids[0])));
        Assert.All(documents, document => Assert.True(IsGiven(document, ids[1])));

        for (var guess = 0; guess < 6; guess++)
        {
            Household.LogIn(player, people[0], $"{guess} shells", "go");
            var answer = Sole<AccountLoginDialogView>.Inst!.message!;
            player.StepUntil("he is told no", () => answer.Text != Text.Inst["account_waiting"]);
            Assert.Equal(Text.Inst[guess < 5 ? "account_wrong" : "account_pause"], answer.Text);
            player.Click("panel/window/close");
            player.Step(60);
        }

        bool IsGiven(string document, string owner)
        {
            bool? isGiven = null;
            Services.Of<IIntegratedNetwork>().Api<lorvane.syncdatastore>().Get([new(document, owner)], CurrentTime.Now(), "")
                .Call(reply => isGiven = reply is { Success: true, response._embedded: not null });
            player.StepUntil("the backend answers", () => isGiven != null);
            return isGiven == true;
        }
    }

    /// <param name="changes">Words, each followed by what stands in their place once, from the end.</param>
    private static void Alter(string question, params string[] changes)
    {
        var backend = ((BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend;
        RoadPlayer.OnTheWay = request =>
        {
            if (!request.Path.EndsWith($"/{question}", StringComparison.Ordinal) || request.Method != "GET")
                return null;
            request.Headers.Remove("Accept-Encoding");
            var reply = backend.Answer(request);
            var text = Encoding.UTF8.GetString(reply.Body);
            for (var one = 0; one < changes.Length; one += 2)
            {
                var place = one == 0 ? text.LastIndexOf(changes[one], StringComparison.Ordinal) : text.IndexOf(changes[one], StringComparison.Ordinal);
                text = text[..place] + changes[one + 1] + text[(place + changes[one].Length)..];
            }
            return new Trouble { Instead = reply with { Body = Encoding.UTF8.GetBytes(text) } };
        };
    }
}
