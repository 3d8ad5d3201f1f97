/// <summary>What every reply may carry: an error of the server's.</summary>
public class ZOZMetaDataModel
{
    public string? __CODE;
    public string? __MESSAGE;
}

/// <summary>One page of a list.</summary>
public class ZOZMetaDataArrayWrapperModel<T> : ZOZMetaDataModel
{
    public T[]? array;
    public string? cursorStr;
}
