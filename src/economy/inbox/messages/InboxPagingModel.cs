using Halcyra.Utils.Json;

public class InboxPagingModel : ZOZMetaDataModel
{
    public InboxMessageModel[]? msgs;

    /// <summary>Asks for the page that follows.</summary>
    public string? cursor;

    static InboxPagingModel() => JsonText.RegisterImporter<List<object?>?, InboxMessageModel[]?>(ReadLetters);

    /// <summary>One that can't be read doesn't keep the others from the player.</summary>
    private static InboxMessageModel[]? ReadLetters(List<object?>? written)
    {
        var letters = new List<InboxMessageModel>();
        foreach (var one in written ?? [])
            try
            {
                if (JsonText.To(one, typeof(InboxMessageModel)) is InboxMessageModel letter)
                    letters.Add(letter);
            }
            catch (System.Text.Json.JsonException exception)
            {
                HOKU.Error("A letter can't be read", HOKU.Topic.INBOX, exception);
            }
        return written == null ? null : [.. letters];
    }
}
