/// <summary>
/// Declares the triggers for tribute lessons, before and after a game.
/// </summary>
[GameService]
public interface IClubFtueManager
{
    void TryTriggerPregameTributeIntroFtue();

    bool CanShowTributesResultFtue();

    bool TryTriggerTributeResultFtue();
}
