public interface IPlayfieldDataDB
{
    bool IsMapTrack(int trackId);

    bool IsZuvsTreasureTrack(int trackId);

    int GetFinalNormalMapTrackId();
}

public sealed class PlayfieldDataDbWrapper : IPlayfieldDataDB
{
    public bool IsMapTrack(int trackId) => PlayfieldDataDB.IsMapTrack(trackId);

    public bool IsZuvsTreasureTrack(int trackId) => PlayfieldDataDB.IsZuvsTreasureTrack(trackId);

    public int GetFinalNormalMapTrackId() => PlayfieldDataDB.GetFinalNormalMapTrackId();
}
