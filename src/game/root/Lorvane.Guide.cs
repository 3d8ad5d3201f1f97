/// <summary>The guide, the camera's looks and the cut-scenes.</summary>
[NotBuilt("guide and cut-scenes")]
public partial class Lorvane
{
    public void SetMokuInFrontOfResult(bool inFront)
    {
    }

    public void MoveMokuLowerRight(string endAnim)
    {
    }

    public void MoveMokuGuyResults()
    {
    }

    public void MoveMokuGuyResultsLoss()
    {
    }

    public CoroutineHandle? MoveMokuGuyBackResults(Dispatcher? sender) => null;

    public void ResetMokuMaterial()
    {
    }

    public void CamLookDown()
    {
    }

    public void CamLookHalfDown()
    {
    }

    public void CamLookUp()
    {
    }

    public void CutsceneCamLookUp(Dispatcher? sender)
    {
    }

    public void CutsceneCamLookDown(Dispatcher? sender)
    {
    }

    public CoroutineHandle? PlayPostResultsCutscenes() => null;

    public void SupressZuvStreakBonusJumpAnimationAtEndOfGame()
    {
    }
}
