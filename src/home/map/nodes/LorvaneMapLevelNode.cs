/// <summary>
/// The stars of a level in the list of a side track. Both meshes hold a quad each for completion, time and streak, and their picture has each lit star
/// above the unlit one.
/// </summary>
public partial class LorvaneMapLevelNode : Component
{
    private const float LitAbove = 0.15625f;

    public MeshRenderer? stars;
    public MeshRenderer? redStars;
    public Label? levelNameField;

    private bool wasReached;
    private bool wasCompleted;
    private bool wasSpeeded;
    private bool wasStreaked;
    private bool wasRedCompleted;
    private bool wasRedSpeed;
    private bool wasRedStreaked;

    public void UpdateStarStatus(bool reached, bool completed, bool speeded, bool streaked, LeaderboardEventPlayerData.RedStarLevel? redStarLevel)
    {
        if (!stars.Exists())
        {
            Log.Warning("LorvaneMapLevelNode.UpdateStartStatus returned because stars = null", this);
            return;
        }
        if (reached != wasReached)
            stars.GameObject.SetActive(wasReached = reached);
        else if (!reached)
            return;
        Show(stars, (completed, speeded, streaked), ref wasCompleted, ref wasSpeeded, ref wasStreaked);
        if (!redStars.Exists())
            return;
        var hasLeague = LeaderboardV2Manager.GetCurrentEvent() != null && reached;
        redStars.GameObject.SetActive(hasLeague);
        if (hasLeague)
            Show(redStars, (redStarLevel?.completion ?? false, redStarLevel?.time ?? false, redStarLevel?.streak ?? false),
                ref wasRedCompleted, ref wasRedSpeed, ref wasRedStreaked);
    }

    /// <summary>Moves the four corners of a star's quad between the lit and the unlit picture.</summary>
    public static void UpdateStarQuad(Span<Vector2> quad, bool acquired)
    {
        foreach (ref var corner in quad)
            corner.y += acquired ? LitAbove : -LitAbove;
    }

    private static void Show(MeshRenderer stars, (bool Completion, bool Time, bool Streak) now, ref bool completion, ref bool time, ref bool streak)
    {
        if (!stars.Mesh.Exists() || now == (completion, time, streak))
            return;
        var uv = stars.Mesh.Uv;
        Turn(0, now.Completion, ref completion);
        Turn(1, now.Time, ref time);
        Turn(2, now.Streak, ref streak);
        stars.Mesh.Uv = uv;

        void Turn(int quad, bool isLit, ref bool wasLit)
        {
            if (isLit != wasLit)
                UpdateStarQuad(uv.AsSpan(quad * 4, 4), wasLit = isLit);
        }
    }
}

/// <summary>What the author of an island's paths has chosen for them; the paths themselves lie in the island's template.</summary>
public sealed class LevelPathGenerator : Component
{
    public GameObject? pathDots;
    public int numOfDotsBetweenNodes = 2;
    public float dotScale = 0.45f;
}
