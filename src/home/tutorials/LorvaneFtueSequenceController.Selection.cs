using LorvaneGame.FTUE;

public partial class LorvaneFtueSequenceController
{
    /// <summary>Starts the tutorial that belongs to the level, if there is one.</summary>
    public CoroutineHandle? LoadTutorialSequence(PlayfieldData playfieldData) =>
        Lorvane.Inst!.IsTutorialLevels() && playfieldData.playfieldTutorialState == LorvaneFtueType.Tutorial1Basic
            ? new TutorialSequence1Basic(Services.Of<IUpdateMgrService>(), Services.Of<IGameStateMachine>(), Services.Of<ICardHighlighter>(),
                Services.Of<IPlayerAssist>()).StartTutorialSequence()
            : null;

    public PlayfieldData? GetTutorialPlayfieldData(int levelId) => null;
}
