namespace Tests.Road;

/// <summary>A club's chat in the whole program.</summary>
public sealed class ChatRoadTests : IDisposable
{
    private const string Tray = ClubMember.Chat, More = "message(Clone)/reactions/more", Picker = "more/picker/choice(Clone)", Reactions = "message(Clone)/reactions/reaction(Clone)";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-chat").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2027, 2, 28, 12, 0, 0, TimeSpan.Zero));

    private static ChatV2MainView Chat => (ChatV2MainView)ClubChatScreen.Inst!;

    private static bool IsMarked => AnimatorHelper.IsAnimationStatePlaying(Chat.notificationView!.animator, "idle");

    private static IEnumerable<ChatV2ClubChatListItemView> Rows => Chat.GetComponentsInChildren<ChatV2ClubChatListItemView>();

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void NobodyIsSaidToBeSilentBeforeTheBackendHasAnswered()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("messages", StringComparison.Ordinal) ? new Server.Trouble { Delay = TimeSpan.FromSeconds(5) } : null;
        ClubMember.Join(player);
        player.Click(Tray);
        player.Step(60);
        Assert.False(((ChatV21ClubChatView)Chat.chatView!).emptyObj!.ActiveSelf);
        player.StepUntil("the messages show", static () => Rows.Any());
    }

    [Fact]
    public void WhatWasReadStaysReadAndOthersAnswer()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            ClubMember.Join(player);
            player.StepUntil("the chat has news", static () => IsMarked);
            player.Click(Tray, 2);
            player.StepUntil("the messages show", () => Rows.Any());
            player.Step(60);
            Assert.All(Chat.GetComponentsInChildren<ChatV2ClubNotesListItemView>(), static note => Assert.NotEmpty(note.titleText!.Text));

            Write(player, "Hello <size=90>everybody, how are you?");
            player.StepUntil("the own words show", static () => Rows.Any(static row => row.isOwn));
            player.Step(60);
            React(player);
            player.Click("content/notes", 2);
            player.StepUntil("the notes show", static () => ClubBulletinUIController.Inst is { IsShowing: true });
            player.Step(60);
            player.PressBack();
            player.StepUntil("the chat shows again", () => player.Find("window/send") != null);
            player.PressBack();
            player.StepUntil("the map comes back", () => player.Find(Tray) != null);
            player.Step(120);
            Assert.Equal((false, 0), (IsMarked, RoadPlayer.BackButtonPauses));
            player.AssertContent();
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.StepUntil("the chat is there", () => player.Find(Tray) != null);
            player.Step(240);
            Assert.False(IsMarked);
        }
        clock.Now = clock.Now.AddHours(14);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.StepUntil("somebody has answered", () => player.Find(Tray) != null && IsMarked);
            player.Click(Tray);
            player.StepUntil("the answer shows", static () => Rows.Any(static row => !row.isOwn));
            player.Step(60);
            player.CloseWindow();
        }
    }

    /// <summary>The backend may answer while the list still glides to its end.</summary>
    [Fact]
    public void WhoReadsFarAboveAndWritesSeesHisWords()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        player.Click(Tray);
        player.StepUntil("the messages show", static () => Rows.Any());
        player.Step(60);
        var messages = (ChatV21ClubChatView)Chat.chatView!;
        messages.scrollRect!.JumpToRow(0);
        player.Step(30);
        Assert.True(messages.scrollRect.LastVisibleRow < messages.NumOfItems() - 1, "All messages fit in.");
        Write(player, "I'm back!");
        player.StepUntil("the own words show", static () => Rows.Any(static row => row.isOwn));
    }

    /// <summary>What the game knew of the club is too old by then, and nobody answers.</summary>
    [Fact]
    public void WordsThatDidntArriveCanBeSentAgain()
    {
        const string words = "Is anybody there?";
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        clock.Pass(TimeSpan.FromHours(1));
        player.Click(Tray);
        Write(player, words);
        player.StepUntil("he hears that it didn't work", () => player.Find("buttons/ok") != null);
        player.Step(30);
        player.PressBack();
        player.StepUntil("he can send it again", () => player.Find("window/send") != null);
        Assert.Equal(words, Chat.inputField!.Text);
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the club has it", () =>
        {
            if (player.Find("buttons/ok") is { } ok)
                player.Click(ok);
            else if (Chat.inputField.Text == words && player.Find("window/send") is { } send)
                player.Click(send);
            return Rows.Any(static row => row.isOwn);
        });
    }

    private static void Write(RoadPlayer player, string words)
    {
        Chat.inputField!.Text = words;
        player.Click("window/send", 2);
    }

    /// <summary>Gives a reaction that nobody has given, and takes it back.</summary>
    private static void React(RoadPlayer player)
    {
        var more = player.Find(More)!;
        var row = Rows.First(row => !row.isOwn && more.Transform.IsChildOf(row.Transform));
        var before = Count();
        player.Click(more);
        player.StepUntil("there is a choice", () => player.Find(Picker) != null);
        player.PressBack();
        player.StepUntil("Escape closes the choice alone", () => player.Find(Picker) == null && player.Find(More) != null);
        player.Click(more);
        player.StepUntil("there is a choice again", () => player.Find(Picker) != null);
        player.Step(30);
        player.Click(player.Buttons().Last(static button => RoadPlayer.NameOf(button).EndsWith(Picker)));
        player.StepUntil("it shows", () => Count() == before + 1);
        player.Step(30);
        player.Click(player.Buttons().Last(button => button.Transform.IsChildOf(row.Transform) && RoadPlayer.NameOf(button).EndsWith(Reactions)));
        player.StepUntil("it is gone", () => Count() == before);

        int Count() => row.GetComponentsInChildren<ChatV2ReactionListItemView>().Length;
    }
}
