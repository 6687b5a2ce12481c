/*
 * Carries a code and the message it answers, 0 and -1 by default. Both belong to ResultMessage, so
 * the serializer only wraps that type.
 */
using core;

namespace zorvane;

public class ZorvaneResultMessage : ResultMessage
{
    public const int TYPE = 1404;

    public ZorvaneResultMessage() : this(0, -1) { }

    public ZorvaneResultMessage(int code, int forMessage) => (type, this.code, this.forMessage) = (TYPE, code, forMessage);
}

public class ZorvaneResultMessageSerializer(SerializersPool pool) : RecordSerializer<ZorvaneResultMessage>(ZorvaneResultMessage.TYPE, pool,
    new Fields<ZorvaneResultMessage>().wrapped(ResultMessage.RESULT_MESSAGE_TYPE));
