namespace Engine;

/// <summary>A record that content may also write as one text, in a way of its own.</summary>
public interface IWrittenAsText
{
    /// <summary>Parts of the text may be read by the binder as values of other types; references arrive when the tree stands, in the same order.</summary>
    void ReadText(ContentNode node, Binder binder);
}
