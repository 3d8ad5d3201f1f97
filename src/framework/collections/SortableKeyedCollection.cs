using System.Collections.ObjectModel;

namespace Jorn.V1_1;

/// <summary>A keyed collection that can be sorted and still finds its items by key.</summary>
public abstract class SortableKeyedCollection<TKey, TItem> : KeyedCollection<TKey, TItem> where TKey : notnull
{
    public void Sort()
    {
        BeforeSort();
        // The keys lead to items, not to places, so they stay right.
        ((List<TItem>)Items).Sort(CompareItems);
    }

    protected abstract int CompareItems(TItem a, TItem b);

    protected virtual void BeforeSort()
    {
    }
}
