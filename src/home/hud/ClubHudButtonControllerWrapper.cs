public interface IClubHudButtonController
{
    CoroutineHandle? OnClicked();
}

/// <summary>The club button for those who are given what they need.</summary>
public class ClubHudButtonControllerWrapper : IClubHudButtonController
{
    public CoroutineHandle? OnClicked() => ClubHudButtonController.Inst.OrNull()?.OnClicked(null);
}
