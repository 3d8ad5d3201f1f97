using System.Text;

public partial class GamePrefs
{
    /// <summary>Writes the members of a record that serialises itself.</summary>
    public sealed class SerializationHelper(GamePrefsJsonConverter _gamePrefsJsonConverter, StringBuilder sb)
    {
        /// <summary>A member was written, so the next one needs a separator.</summary>
        internal bool notFirst;

        /// <summary>A member was written that makes the record worth keeping.</summary>
        internal bool addedAny;

        public void SerializeField<T>(string name, T value, T defaultValue, bool weak = false)
        {
            if (!EqualityComparer<T>.Default.Equals(value, defaultValue))
                Write(name, value, typeof(T), weak);
        }

        internal void Write(string name, object? value, Type declared, bool weak)
        {
            if (!_gamePrefsJsonConverter.Member(sb, notFirst, name, value, declared))
                return;
            notFirst = true;
            addedAny |= !weak;
        }
    }
}
