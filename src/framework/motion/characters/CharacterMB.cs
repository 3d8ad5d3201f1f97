/// <summary>A guide on a screen, as its screen sees it.</summary>
public interface ICharacterMB
{
    void PlayAnimation(string animName);

    void UnloadInstance();

    GameObject gameObject { get; }
}

public class BaileyCharacterMB : Component, ICharacterMB
{
    public Animator? characterAnimator;

    public GameObject gameObject => GameObject;

    public void PlayAnimation(string animName) => characterAnimator.OrNull()?.Play(animName);

    public void UnloadInstance() => PrefabInstance.UnloadInstance(this);
}
