/*
 * Pins down the exact wire text of records: what is read and written again must come out character
 * for character the same. Shortened texts must come back with their missing last fields filled in
 * by defaults. Each test case gets a new instance and with it a fresh pool, registered once in the
 * constructor. BadTextsTests takes the same texts as raw material for its edits.
 */
using System.Globalization;
using core;
using crazyeights;
using Xunit;

namespace tests;

public class WireTextTests
{
    private readonly SerializersPool types = new();

    public WireTextTests()
    {
        // a comma as decimal point and an odd minus sign must not reach a text
        CultureInfo.CurrentCulture = new CultureInfo("sv-SE");
        MessageTypesInitializer.registerMessages(types);
        CrazyEightsInitializer.registerMessages(types);
    }

    /// <summary>
    /// Only texts in their full written form belong here, since a shortened one such as "44[15]"
    /// comes back longer. Entries with 0.75, -15 or -40 are the ones that would change if the
    /// current culture had a say.
    /// </summary>
    public static TheoryData<string> texts =>
    [
        "1[42]",
        "2[5:401:77:3]",
        "32[4711::3:0:1]",
        "14[4711:23[22[2:10,5:3,0:100]:2:1:0:3]:3:1:2]",
        "47[0[4711::3:0]:2:0:1:x]",
        "33[4711::3:0:7:0:hi___ all---:1]",
        "15[4711::3:0:1:]",
        "4[4711::3:0:2:S14,H10:_b_2]",
        "4[4711::3:0:0:]",
        "9[4711::3:0:300:]",
        "13[4711::3:0:1:2;3:29[player_cards2:0R1];29[player_cards3:0R2,0Y1]:0]",
        "26[3:x:character_4:1500:1:0:1:-1::0::2:::]",
        "26[3:x:character_4:-15:1:0:1:0.75:27[crazy_eights:3]|27[spades:1]:0:v:2:Lion:u:27[spades:2]]",
        "31[12:spades:Game 12:1:4:0]",
        "45[3:1:0:0]",
        "40[:]",
        "100[31::7:0:1::]",
        "101[31::7:0:1:::0R7:R]",
        "102[31::7:0:1:::5]",
        "105[35:200:31:7:1::0Y3,0B9:108[1:0Y3,0B9:0]]",
        "106[107[2:0,0:0,-40:300]:2:1:0:3:-1:Y:R:0R7:0:45,62]",
        "111[0[10:1]:1:1:0]",
    ];

    [Theory]
    [MemberData(nameof(texts))]
    public void readsAndWritesTheSameText(string text) =>
        Assert.Equal(text, types.serializeObject(types.deserializeObject<Serializable>(text)!));

    [Theory]
    [InlineData("44[15]", "44[15:1]")]
    [InlineData("30[x:character_4:1500:2:y]", "30[x:character_4:1500:2:y:]")]
    [InlineData("33[4711::3:0:7:0:hi]", "33[4711::3:0:7:0:hi:-1]")]
    [InlineData("102[31::7:0:1::]", "102[31::7:0:1:::1]")]
    [InlineData("106[107[2:0,0:0,0:300]:2:1:0:3:1:Y:R:0R7:0]", "106[107[2:0,0:0,0:300]:2:1:0:3:1:Y:R:0R7:0:0,0]")]
    public void missingLastFieldsKeepTheirDefaults(string text, string whole) =>
        Assert.Equal(whole, types.serializeObject(types.deserializeObject<Serializable>(text)!));

    /// <summary>
    /// The vertical bar becomes nine tildes and the caret three, so unescaping has to look for the
    /// longer run first; otherwise a bar would come back as three carets. The tilde itself turns
    /// into percent signs, which keeps it apart from both.
    /// </summary>
    [Fact]
    public void escapesDelimitersAndBack()
    {
        Assert.Equal("a___b---c~~~~~~~~~d%%%e~~~f", Escaping.escapeDelimiters("a:b;c|d~e^f"));
        Assert.Equal("a:b;c|d~e^f", Escaping.unescapeDelimiters("a___b---c~~~~~~~~~d%%%e~~~f"));
    }

    /// <summary>
    /// The constructor has already registered the types, so this second call must throw.
    /// </summary>
    [Fact]
    public void aTypeIsRegisteredOnce() =>
        Assert.Throws<InvalidOperationException>(() => MessageTypesInitializer.registerMessages(types));
}
