/// <summary>The leagues as islands up a mountain, with the player's face on his own.</summary>
public class LeagueMountain : Component
{
    private const float OwnSize = 1.2f;

    /// <summary>Each is named after its league's icon, and has the parts "plate", "plate/name", "done", "player" and "player/face".</summary>
    public GameObject[] islands = [];
    public Sprite? plateBehind;
    public Sprite? plateOwn;
    public Sprite? plateAhead;

    protected override void OnEnabled()
    {
        var own = LeaderboardV2EventDB.Inst?.GetLeagueInfoById(LeaderboardV2SyncData.Inst.CurLeagueId);
        foreach (var info in LeaderboardV2EventDB.Inst?.leagueInfo ?? [])
            if (Array.Find(islands, one => one.Name == info.leagueIcon) is { } island)
                Show(island, info, own);
    }

    private void Show(GameObject island, LeaderboardV2LeagueInfo info, LeaderboardV2LeagueInfo? own)
    {
        var steps = info.leagueRank.CompareTo(own?.leagueRank ?? int.MaxValue);
        var plate = island.Transform.Find("plate")!;
        plate.GetComponent<Image>()!.Sprite = steps > 0 ? plateBehind : steps == 0 ? plateOwn : plateAhead;
        plate.Find("name")!.GetComponent<Label>()!.Text = Text.Inst.TranslateIfContains(info.leagueName);
        island.Transform.Find("done")!.GameObject.SetActive(steps > 0);
        if (steps != 0)
            return;
        island.Transform.LocalScale = Vector3.one * OwnSize;
        island.Transform.SetAsLastSibling();
        var (player, record) = (island.Transform.Find("player")!, PlayerData.GetPlayerData());
        player.GameObject.SetActive(true);
        player.Find("face")!.GetComponent<UserPortraitUIController>()!.SetSpriteById(record.picId, true, false, record.facebookId);
    }
}
