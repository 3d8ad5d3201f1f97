using Tests.Road;

namespace Bench;

/// <summary>More letters than anybody gets go by, from the first to the last and back, without a window.</summary>
internal static class LongInbox
{
    private const int Letters = 500;
    private const int FramesEachWay = 600;
    private const int NextLevel = 20;
    private const int SecondsToFirstLook = 15;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-inbox").FullName;
        using (var player = RoadPlayer.AtLevel(NextLevel, folder, 3))
        {
            // The first look for what is new, which would take the letters away, comes some seconds after the start.
            player.Step(SecondsToFirstLook * 60);
            player.Click("inbox button/panel/button");
            player.StepUntil("the inbox has looked", () => player.Find("letters-tab") != null);
            player.Click("letters-tab");
            player.Step(120);
            for (var i = 0; i < Letters; i++)
                InboxManager.Inst.MsgMgr.CommonMsgs.Add(Write(i));
            var tab = InboxUIController.Inst!.MsgTabCtrl!;
            tab.Refresh();
            if (tab.loopScroll!.Count < Letters)
                throw new InvalidOperationException("The letters are not in the list");
            foreach (var end in new[] { Letters - 1, 0, Letters - 1 })
                Scroll(player, tab, end);
        }
        Directory.Delete(folder, true);
        return 0;
    }

    private static InboxMessageModel Write(int number) => new()
    {
        msgId = $"{number}", type = number % 5 == 0 ? InboxMessageModel.TYPE_GENERIC : InboxMessageModel.TYPE_CS_MSG,
        data = $$"""{"title":"Letter {{number}}","message":"From somebody on the islands","icon":"moku","Coins":{{number + 1}},"Wild":1}""",
    };

    private static void Scroll(RoadPlayer player, InboxTabCtrl tab, int end)
    {
        tab.loopScroll!.JumpToRow(end, seconds: FramesEachWay / 60f);
        var frame = 0;
        FrameReport.Of($"{Letters} letters", player, () => ++frame == FramesEachWay);
    }
}
