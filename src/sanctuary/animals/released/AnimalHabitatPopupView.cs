using System.Collections;

public interface IAnimalHabitatPopupView
{
    void Init(string habitatType, IAnimalHabitatMapView mapView);

    void PlayAnimation(string anim);

    IEnumerator DestroySelfOnFinish();
}

/// <summary>All about a habitat: what its next level brings, and who has gone home from here.</summary>
public class AnimalHabitatPopupView : Component, IAnimalHabitatPopupView
{
    public Animator? animator;
    public AnimalHabitatInfoView infoView = null!;
    public AnimalHabitatReleasedAnimalsView releasedView = null!;

    private AnimalHabitatPopupController? _controller;

    private AnimalHabitatPopupController Controller => _controller ??= Services.Make<AnimalHabitatPopupController>(this);

    public void Init(string habitatType, IAnimalHabitatMapView mapView) => Controller.Init(habitatType, mapView, infoView, releasedView);

    public void OnClickHabitatTab() => Controller.OnClickHabitatTab();

    public void OnClickAnimalsTab() => Controller.OnClickAnimalsTab();

    public void OnClickClose() => Controller.OnClickClose();

    public void PlayAnimation(string anim) => AnimatorHelper.PlayAnimation(animator, anim);

    public IEnumerator DestroySelfOnFinish()
    {
        while (AnimatorHelper.IsAnimationStatePlaying(animator, "hide"))
            yield return null;
        if (AnimatorHelper.IsAnimationStatePlaying(animator, "exit"))
            Destroy(GameObject);
    }

    protected override void OnDestroyed() => _controller?.Dispose();
}
