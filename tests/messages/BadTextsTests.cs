/*
 * Damages well-formed wire texts at random and reads them back, next to hand-picked broken ones.
 * The constructor registers the message types, then gathers good texts: one filled record per
 * registered type, plus the texts of WireTextTests. readChangedTexts draws from that list, lets
 * changed edit the text, and accepts either a record that can be written again or a
 * FormatException with a message; other exceptions end the run and quote the text.
 */
using System.Text;
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>Whatever a peer sends or a store holds gives a whole record or a failed read with a reason, and nothing worse.</summary>
public class BadTextsTests
{
    /// <summary>
    /// Characters that changed draws one at a time. Repetition is weight: a colon stands here three
    /// times and so comes up three times as often as a comma.
    /// </summary>
    private const string PIECES = ":::[[]]||;;~^,_-0123456789b>. é\0\n";

    private readonly SerializersPool types = new();
    private readonly List<string> good = [];

    public BadTextsTests()
    {
        MessageTypesInitializer.registerMessages(types);
        CrazyEightsInitializer.registerMessages(types);
        foreach (TheoryDataRow<int, string> row in AllRecordsTests.registered)
        {
            good.Add(types.serializeObject(new RecordFiller().fill(types.findSerializer(row.Data.Item1).newObj())));
        }
        good.AddRange(WireTextTests.texts.Select(row => row.Data));
    }

    /// <summary>
    /// The fixed seed repeats the same edits as long as the list of good texts stays the same. The
    /// lower bound of 1000 keeps the test from passing because nearly everything is refused.
    /// </summary>
    [Fact]
    public void changedTextsDoNoHarm() => Assert.True(readChangedTexts(seed: 8, count: 10000) > 1000);

    /// <summary>
    /// Assert.Throws wants exactly FormatException, so a derived type fails here, though
    /// readChangedTexts would accept it.
    /// </summary>
    [Theory]
    [InlineData("x")]
    [InlineData("1[")]
    [InlineData("1[x]")]
    [InlineData("1[1,000]")]
    [InlineData("999[1]")]
    [InlineData("4[1::3:0:-1:]")]
    [InlineData("4[1::3:0:2000000000:]")]
    [InlineData("3[1::3:0:0:2000000000]")]
    [InlineData("29[box:_b_2000000000]")]
    [InlineData("29[box:_b_-1]")]
    [InlineData("22[2::3,0]")]
    [InlineData("22[4:1,2:3,0]")]
    [InlineData("22[2000000000:1,2:3,0]")]
    [InlineData("23[:2:1:0:3]")]
    [InlineData("43[0:x:1:0:1>>>::]")]
    [InlineData("43[0:x:0,5:0:::]")]
    [InlineData("6[1::3:0:7:g:n:1:26[1:x::0:0:0:0:0:];;26[2:y::0:0:0:0:0:]:::5:44[15:0]:9]")]
    [InlineData("819[:816[g:2:]:818[1:0:0:0:0:0]:]")]
    public void aBadTextFailsWithAReason(string text) =>
        Assert.NotEmpty(Assert.Throws<FormatException>(() => types.deserializeObject<Serializable>(text)).Message);

    /// <summary>
    /// "1" and "01" are the same number, so both entries have key 1 and the second value must
    /// replace the first instead of raising a duplicate key error.
    /// </summary>
    [Fact]
    public void ofTwoEntriesWithTheSameKeyTheLaterHolds() =>
        Assert.Equal("b", types.deserializeObject<ServerModelState>("43[0:x:1:0:1>>>a~01>>>b::]")!.movesOnPlace[1]);

    [Theory]
    [InlineData("25[1:")]
    [InlineData("800[0[")]
    [InlineData("42[g:23[")]
    public void deepNestingDoesNotFillTheStack(string opening)
    {
        // Two of the openings hold two brackets each, hence 200000 closing ones. The reader has to
        // stop at some depth by itself, because .NET cannot catch a stack overflow and the whole
        // test process would end.
        string text = string.Concat(Enumerable.Repeat(opening, 100000)) + new string(']', 200000);
        Assert.Throws<FormatException>(() => types.deserializeObject<Message>(text));
    }

    [Fact]
    public void fewCharactersDoNotFillTheMemory()
    {
        // About 900,000 characters, but with the number after _b_ taken as a count they would
        // unfold to 70 million cards.
        string text = "13[1::3:0:1::" + string.Join(';', Enumerable.Repeat("29[:_b_1000]", 70000)) + ":]";
        Assert.Throws<FormatException>(() => types.deserializeObject<Message>(text));
    }

    /// <summary>Returns how many of the texts could still be read. Run it with millions after changing how texts are read.</summary>
    public int readChangedTexts(int seed, int count)
    {
        var random = new Random(seed);
        int readable = 0;
        for (int i = 0; i < count; i++)
        {
            string text = changed(good[random.Next(good.Count)], random);
            try
            {
                Serializable? record = types.deserializeObject<Serializable>(text);
                // A null result counts neither as readable nor as a failure.
                readable += record == null ? 0 : 1;
                _ = record == null ? "" : types.serializeObject(record); // a record with a gap could not be written
            }
            catch (FormatException failure) when (failure.Message.Length > 0)
            {
                // a failed read with a reason
            }
            catch (Exception failure)
            {
                throw new InvalidOperationException($"'{text}' did harm", failure);
            }
        }
        return readable;
    }

    private string changed(string text, Random random)
    {
        var result = new StringBuilder(text);
        for (int changes = random.Next(1, 4); changes > 0; changes--)
        {
            // The position may equal the length, so edits can also append, and an emptied text
            // still works. The length is 0 to 12, cut to what remains.
            int at = random.Next(result.Length + 1);
            int length = random.Next(Math.Min(12, result.Length - at) + 1);
            switch (random.Next(5))
            {
                case 0:
                    result.Remove(at, length);
                    break;
                case 1:
                    result.Insert(at, PIECES[random.Next(PIECES.Length)]);
                    break;
                case 2:
                    // With a length of 0, as at the end of the text, nothing is removed and this
                    // becomes an insertion.
                    result.Remove(at, Math.Min(length, 1)).Insert(at, PIECES[random.Next(PIECES.Length)]);
                    break;
                case 3:
                    result.Insert(at, result.ToString(at, length));
                    break;
                default:
                    string other = good[random.Next(good.Count)];
                    int from = random.Next(other.Length);
                    // The upper bound is exclusive twice over, so the last character of the other
                    // text is left out: "1[42]" gives at most "1[42".
                    result.Insert(at, other[from..random.Next(from, other.Length)]);
                    break;
            }
        }
        return result.ToString();
    }
}
