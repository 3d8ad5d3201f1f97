/// <summary>Plays the drawn animations of an object by the names of actions, such as "Play_reveal".</summary>
[NotBuilt]
public partial class Anim2dPlayer : Component
{
    public bool isPaused;
    public string startupAction = "";

    public bool isPlaying => false;

    public void Action(string action)
    {
    }

    public void Step(float time)
    {
    }
}
