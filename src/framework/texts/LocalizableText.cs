/// <summary>A table of texts that can be imported from a sheet.</summary>
public abstract class LocalizableText : ValidatedScriptableObject
{
    public string bookName = "";
    public string sheetName = "";

    public abstract void SetDataFromGoogleDoc(object[] data);

    /// <summary>What the import makes of each row.</summary>
    public abstract Type GetDataType();
}
