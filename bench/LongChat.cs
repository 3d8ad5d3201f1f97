using Tests.Road;

namespace Bench;

/// <summary>A club's chat goes by, from the newest message to the oldest and back, each with reactions, without a window.</summary>
internal static class LongChat
{
    private const int Messages = 50;
    private const int FramesEachWay = 300;
    private const int NextLevel = 40;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-chat").FullName;
        using (var player = RoadPlayer.AtLevel(NextLevel, folder, 3))
        {
            ClubMember.Join(player);
            player.Click(ClubMember.Chat);
            player.Step(120);
            var list = ClubChatScreen.Inst!.GetComponentInChildren<ChatV21ClubChatView>()!;
            list.ResetUI();
            list.CreateMsgUI(null, [.. Enumerable.Range(0, Messages).Select(Write)], Messages);
            player.Step(60);
            foreach (var end in new[] { 0, Messages - 1, 0 })
            {
                var frame = 0;
                list.scrollRect!.JumpToRow(end, seconds: FramesEachWay / 60f);
                FrameReport.Of($"{Messages} messages", player, () => ++frame == FramesEachWay);
            }
        }
        Directory.Delete(folder, true);
        return 0;
    }

    private static ChatV2MessageSlotModel Write(int number) => new(new ChatMessageModel
    {
        messageId = $"bench {number}", userId = $"{number % 7}", username = $"Member {number % 7}", picId = "otter", lastUpdate = "01/01/2026 12:00:00.000",
        content = string.Join(' ', Enumerable.Repeat("The volcano is nearly full.", number % 5 + 1)),
        reactions = new() { ["Like"] = ["1", "2"], ["Love"] = ["3"], ["Wow"] = ["4", "5", "6"] }, orderOfReactions = ["Like", "Love", "Wow"],
    });
}
