/*
 * Photographs the first-time messages of the game in several window sizes and languages. WhatIsNew
 * first plays a game forward in the folder, then opens it again with short-lived players that
 * reuse folder and window. Two visitors meet the tips before the map. The third player hands over
 * to Introduce and then to Celebrate, which must find the map free of other dialogs.
 */
using static FtueType;

namespace Tests.Road;

/// <summary>What a player sees when something opens for him.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(2560, 1080, "en")]
    [View(2560, 1080, "de")]
    [View(960, 600, "fr")]
    public void WhatIsNew(int width, int height, string language)
    {
        using var album = OpenAlbum("new", width, height, language);
        RoadPlayer.Reach(16, folder, 3, album.Window, beach: false);
        foreach (var thing in new[] { "free coins", "islands" })
        {
            // Disposed at the end of each round, so the next visitor starts the game anew and
            // meets the next tip.
            using var visitor = new RoadPlayer(folder, 3, album.Window);
            visitor.StepUntil("the map explains something", static () => FtueDialogUIView.Inst.OrNull()?.IsAlreadyIdle == true);
            visitor.Step(20);
            album.Photograph($"tip about {thing}");
            visitor.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            visitor.AssertContent();
        }
        using var player = new RoadPlayer(folder, 3, album.Window);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        Introduce(player, album);
        Celebrate(player, album);
        player.AssertContent();
    }

    private static void Introduce(RoadPlayer player, PhotoAlbum album)
    {
        LorvaneGlobals.Inst!.leaderboardV2EventDB!.leaderboardAvailableLevel = 29;
        // Each introduction is confirmed with its button and given 40 steps to go before the next
        // is loaded.
        foreach (var feature in new[] { FTUE_SPLIT_CARD, FTUE_LB, FTUE_STAR_BONUS_BASH, FTUE_CLUBS, FTUE_HAZARD_DINO, FTUE_HAZARD_FLYING_CARD, FTUE_BOOMERANG })
        {
            BottomHudFtueUIController.LoadAndCall(view => view!.InitializeFtueAndShow(feature, true, null), true, true);
            player.Step(75);
            album.Photograph($"introduction {feature}");
            player.Click("content/ok");
            player.Step(40);
        }
    }

    private static void Celebrate(RoadPlayer player, PhotoAlbum album)
    {
        // The unlock sequence needs the view's Inst, so it is chained to the end of the sequence
        // that loads the view.
        UpdateMgr.Inst.StartSequence(FtueUnlockUIController.DoLoadAndCall(static view => view!.WaitShow(), true, true)).onStopped +=
            static () => UpdateMgr.Inst.StartSequence(FtueUnlockUIController.Inst!.DoShowUnlockSequence(FTUE_EVENT_CENTER));
        for (var i = 0; i < 14; i++)
        {
            player.Step(25);
            album.Photograph("celebration");
        }
        player.Click("panel/go");
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
    }
}
