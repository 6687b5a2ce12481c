/*
 * Reads Septica records from fixed texts and writes them back, expecting the same type and exactly
 * the same text, so that a moved field or changed type number shows up here.
 */
using core;
using septica;
using Xunit;

namespace tests;

public class SepticaRecordsTests
{
    /// <summary>What peers and stored tables rely on.</summary>
    [Theory]
    [InlineData("401[0[0[17::5:0:1]:0:-1::]:H10]", typeof(SepticaDropCardMove))]
    [InlineData("401[0[0[17:404[0[405[0[2:0,0:0,0:100]:2:0]:2:0:1:3]]:5:0:1]:1:0:C9:_b_1]:H10]", typeof(SepticaDropCardMove))]
    [InlineData("402[0[0[4242::5:0:0]:0:-1::]]", typeof(SepticaDoNotPlayMove))]
    [InlineData("403[0[523:402:17:5]:-1::]", typeof(SepticaResultMessage))]
    public void recordsComeBackAsTheyWere(string text, Type type)
    {
        var types = new SerializersPool();
        MessageTypesInitializer.registerMessages(types);
        // The pool can only rebuild types it was told of, and the Septica ones come from the
        // rules.
        new SepticaRules().registerMessages(types);
        Serializable record = types.deserializeObject<Serializable>(text)!;
        Assert.IsType(type, record);
        Assert.Equal(text, types.serializeObject(record));
    }
}
