/*
 * The Crazy Eights status under a type number of its own, which its serializer uses to tell team
 * tables apart.
 */
using core;
using crazyeights;

namespace crazy2vs2;

public class Crazy2vs2Status : CrazyEightsStatus
{
    public const int CRAZY_2VS2_STATUS_TYPE = 110;

    public Crazy2vs2Status() => type = CRAZY_2VS2_STATUS_TYPE;

    /// <summary>
    /// The base constructor sets its own type first; this assignment runs after it and prevails.
    /// </summary>
    public Crazy2vs2Status(Crazy2vs2ModelResult result) : base(result) => type = CRAZY_2VS2_STATUS_TYPE;
}

public class Crazy2vs2StatusSerializer(SerializersPool pool) : RecordSerializer<Crazy2vs2Status>(
    Crazy2vs2Status.CRAZY_2VS2_STATUS_TYPE, pool,
    new Fields<Crazy2vs2Status>().inline(CrazyEightsStatus.CRAZY_EIGHTS_STATUS_TYPE));
