public partial class LorvaneFtueSequenceController
{
    /// <summary>Starts the tutorial that belongs to the level, if there is one.</summary>
    public CoroutineHandle? LoadTutorialSequence(PlayfieldData playfieldData) => null;

    public PlayfieldData? GetTutorialPlayfieldData(int levelId) => null;
}
