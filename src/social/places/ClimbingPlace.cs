using System.Collections;
using System.Globalization;

/// <summary>
/// On a list of places, with a row of its own above it. When the player stands higher than at his last look, his row climbs past the others to its
/// new place.
/// </summary>
public class ClimbingPlace : Component
{
    /// <summary>Rows that show above the player's own.</summary>
    private const int RowsAbove = 2;
    private const float Pause = 0.5f;
    private const float PerPlace = 0.16f;
    private const float Longest = 2.2f;
    private const float Landing = 0.25f;

    /// <summary>Tells lists of different kinds apart.</summary>
    public string kind = "";
    public LoopScrollRect? list;
    public LeaderboardV2ListItemUIController? climber;
    public string climbSound = "SFX_slideOpen";
    public string landSound = "SFX_ButtonConfirm";

    private string SeenKey => "place_seen_" + kind;

    /// <param name="board">What the places belong to, such as an event.</param>
    public void Fill(string board, IReadOnlyList<LeaderboardV2ListItemData> rows)
    {
        climber!.GameObject.SetActive(false);
        var own = rows.TakeWhile(static row => !row.IsMyPlayer).Count();
        if (own == rows.Count)
        {
            list!.RefillCells();
            return;
        }
        var before = Math.Min(LastSeen(board), rows.Count) - 1;
        Services.Of<IOwnPrefsService>().SetString(SeenKey, board + " " + rows[own].rank.ToString(CultureInfo.InvariantCulture));
        list!.RefillCells(Math.Max(Math.Max(own, before) - RowsAbove, 0));
        if (before > own)
            UpdateMgr.Inst.StartSequence(GameObject, Climb(rows[own], before, own));
    }

    private int LastSeen(string board) => Services.Of<IOwnPrefsService>().GetString(SeenKey)?.Split(' ') is [var seen, var rank] && seen == board
        && int.TryParse(rank, CultureInfo.InvariantCulture, out var place) ? place : 0;

    private IEnumerator Climb(LeaderboardV2ListItemData own, int from, int to)
    {
        climber!.Init(own, -1);
        climber.rankText!.Text = (from + 1).ToString(CultureInfo.InvariantCulture);
        if (list!.CellOf(from) is { } start)
            climber.Transform.Position = start.Position;
        climber.GameObject.SetActive(true);
        yield return Pause;
        var (isThere, seconds) = (false, Math.Min(PerPlace * (from - to) + 0.3f, Longest));
        Jukebox.InstNoCreate?.PlaySFX(climbSound);
        list.JumpToRow(Math.Max(to - RowsAbove, 0), seconds: seconds, done: () => isThere = true);
        for (var passed = 0f; !isThere && passed < seconds + 1; passed += Clock.RealDelta)
        {
            climber.rankText.Text = Math.Max(to + 1, (int)float.Lerp(from + 1, to + 1, passed / seconds)).ToString(CultureInfo.InvariantCulture);
            ShowOwnRow(to, false);
            yield return null;
        }
        var place = climber.Transform.Position;
        for (var passed = 0f; passed < Landing && list.CellOf(to) is { } cell; passed += Clock.RealDelta)
        {
            ShowOwnRow(to, false);
            climber.Transform.Position = Vector3.Lerp(place, cell.Position, passed / Landing);
            yield return null;
        }
        Jukebox.InstNoCreate?.PlaySFX(landSound);
        ShowOwnRow(to, true);
        climber.GameObject.SetActive(false);
    }

    private void ShowOwnRow(int row, bool isShown) => list!.CellOf(row)?.GetComponent<LeaderboardV2ListItemUIController>()?.SetSeen(isShown);
}
