namespace LorvaneGame.FTUE;

public static class TutorialSound
{
    /// <summary>Calls attention to new words of the guide.</summary>
    public static void Chime() => Services.Of<IJukeboxWrapper>().PlaySFX("SFX_vexoOpenQuick");
}
