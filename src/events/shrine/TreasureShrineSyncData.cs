/// <summary>Whom the player liked, and how many likes are still missing for a medallion.</summary>
public class TreasureShrineSyncData : SyncDataPlayerNamespace
{
    private static TreasureShrineSyncData? inst;

    public SyncIntData likeProgress = new();
    public SyncPrimitiveData<string> lastLikedWinners = new();

    /// <summary>Names the present row of likes in reports.</summary>
    public SyncPrimitiveData<string> likeInstance = new();

    public static TreasureShrineSyncData Inst => Loaded(ref inst);

    public bool IsAlreadyLiked(string? id) => lastLikedWinners.Data == id;

    public void MarkLikedWinner(string? id)
    {
        lastLikedWinners.Data = id;
        Flush();
    }

    public void AddLikeProgress(int delta)
    {
        likeProgress.ApplyDelta(delta);
        Flush();
    }

    public void ResetLikeProgress()
    {
        likeProgress.ApplyDelta(-likeProgress.Data);
        likeInstance.Data = "";
        Flush();
    }

    public string GetLikeMeterInstance()
    {
        if (string.IsNullOrEmpty(likeInstance.Data))
        {
            likeInstance.Data = Guid.NewGuid().ToString();
            Flush();
        }
        return likeInstance.Data!;
    }
}
