/// <summary>What the animation of a film can call for, besides moving things: a line below the picture, and what its actors do.</summary>
public sealed class Film : Component
{
    public Label? words;

    public void Say(string key)
    {
        words!.Text = Text.Inst.TranslateIfContains(key);
        words.GetComponent<Animator>().OrNull()?.Play("Show", normalisedTime: 0);
    }

    /// <summary>"scene/dog Cheer" has the dog cheer.</summary>
    public void Act(string direction)
    {
        var space = direction.LastIndexOf(' ');
        Transform.Find(direction[..space])!.GetComponent<Animator>()!.Play(direction[(space + 1)..]);
    }
}
