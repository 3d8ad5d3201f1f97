/// <summary>A plain value: the newest one counts.</summary>
public partial class SyncPrimitiveData<T> : SyncPrimitiveBaseData
{
    public T? data;

    public SyncPrimitiveData()
    {
    }

    public SyncPrimitiveData(T value) => Data = value;

    public T? Data
    {
        get => data;
        set
        {
            if (EqualityComparer<T>.Default.Equals(data, value))
                return;
            data = value;
            Changed();
        }
    }
}
