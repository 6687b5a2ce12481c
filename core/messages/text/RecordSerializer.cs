namespace core;

/// <summary>
/// A serializer made of a list of <see cref="Fields{T}"/>. A game describes its own record the same way:
/// <code>public class PassMoveSerializer(SerializersPool pool) : RecordSerializer&lt;PassMove&gt;(PassMove.TYPE, pool,
///     new Fields&lt;PassMove&gt;().inline(PlayerMove.PLAYER_MOVE_TYPE).flag(m => m.forced, (m, v) => m.forced = v));</code>
/// </summary>
public class RecordSerializer<T>(int type, SerializersPool pool, Fields<T> fields) : AbstractSerializer(type, pool)
    where T : Serializable, new()
{
    public override Serializable newObj() => new T();

    public override void writeContent(TextBuffer output, Serializable record) =>
        fields.write(output, (T)record, serializersPool);

    public override void deserializeContent(Serializable record, Tokenizer tokens)
    {
        fields.read((T)record, tokens, serializersPool);
        completed((T)record);
    }

    /// <summary>Called when all fields were read, also those of a record that only extends this one.</summary>
    protected virtual void completed(T record) { }
}
