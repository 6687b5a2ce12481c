/*
 * Checks how text becomes glyphs, how these are placed in lines, fitted to a box and painted.
 * Shaping is tested on ShapedText alone. Layout goes through FittedText, mostly by way of lay, and
 * is judged by the x of glyphs picked by cluster, the index of their character in the string. The
 * language and the screen size are static, so the constructor sets the size before each case and
 * Dispose puts the language back to English after it.
 */
using System.Numerics;
using engine;
using SkiaSharp;
using Xunit;

namespace tests;

/// <summary>
/// Classes of one collection do not run in parallel, which matters as they change the same static
/// state, such as the language here.
/// </summary>
[Collection("scene")]
public sealed class TextTests : IDisposable
{
    /// <summary>
    /// The size of 26 is multiplied by Theme.unit before it reaches a TextBlock, so sizes are
    /// compared in that unit.
    /// </summary>
    private static readonly TextStyle PLAIN = new("text", 26, TextAlign.LEFT, false, false, false, 1, float.PositiveInfinity);

    public TextTests() => Screen.resize(1600, 900);

    public void Dispose() => TextDirection.language = "en";

    [Theory]
    [InlineData("en", "Crazy Eights")]
    [InlineData("de", "Größe ändern, „Zurück“")]
    [InlineData("fr", "L’été à Noël, où ça ?")]
    [InlineData("it", "Perché no? Città")]
    [InlineData("es", "¿Jugar mañana?")]
    [InlineData("pt", "Configurações, João")]
    [InlineData("ru", "Быстрая игра, ёж")]
    [InlineData("ko", "컴퓨터와 놀이하기")]
    [InlineData("ja", "コンピューターと遊ぶ、設定「開始」")]
    [InlineData("ar", "العب الآن مع الأصدقاء")]
    public void everyLanguageFindsRealGlyphs(string language, string text)
    {
        TextDirection.language = language;

        var shaped = new ShapedText(text, false);

        Assert.NotEmpty(shaped.glyphs);
        // Glyph 0 is what a font shows for a character that it lacks.
        Assert.All(shaped.glyphs, glyph => Assert.NotEqual(0, glyph.id));
        // An id alone does not prove that something is drawn. Spaces have no outline, so only more
        // than half of the characters need one: over 6 for the 12 of "Crazy Eights".
        Assert.True(shaped.glyphs.Count(glyph => glyph.face.outline(glyph.id, 20) is { IsEmpty: false }) > text.Length / 2);
    }

    [Fact]
    public void arabicLettersAreJoinedAndRunFromTheRight()
    {
        TextDirection.language = "ar";
        // A letter with no neighbours has its isolated form; inside a word it must get another
        // glyph.
        ushort alone = new ShapedText("ب", false).glyphs[0].id;

        // Clusters 0 to 2 are the word, 4 and 5 the figures 1 and 2, and 7 the last letter; 3 and
        // 6 are spaces.
        TextBlock block = lay("ببب 12 ب", new Vector2(400, 60));

        // Sorted from right to left, the clusters must come out in reading order.
        PlacedGlyph[] word = [.. block.glyphs.Where(glyph => glyph.cluster < 3).OrderByDescending(glyph => glyph.x)];
        Assert.Equal([0, 1, 2], word.Select(glyph => glyph.cluster));
        Assert.All(word, glyph => Assert.NotEqual(alone, glyph.id));
        Assert.True(at(block, 4) < at(block, 2), "the number comes after the word, so left of it");
        Assert.True(at(block, 4) < at(block, 5), "but its figures run from left to right");
        // The first letter ends at the right edge of the box, 400, although PLAIN asks for LEFT.
        Assert.Equal(400, at(block, 0) + word[0].advance, 1f);
    }

    [Fact]
    public void foreignNamesKeepTheirOrderInArabic()
    {
        TextDirection.language = "ar";

        TextBlock block = lay("Anna (2)!", new Vector2(400, 60));

        // The nine characters must stand as written. By the plain rules for mixed directions the
        // closing "!" would go to the left end of an Arabic line.
        Assert.Equal(Enumerable.Range(0, 9), block.glyphs.OrderBy(glyph => glyph.x).Select(glyph => glyph.cluster));
    }

    [Theory]
    [InlineData("3 / 15")]
    [InlineData("# 17")]
    public void sharesAndNumbersAreReadFromTheLeftInArabicToo(string text)
    {
        TextDirection.language = "ar";

        TextBlock block = lay(text, new Vector2(400, 60));

        // Without special care an Arabic line would show "15 / 3". The clusters are compared with
        // their own sorted list, so the test needs no fixed number of glyphs.
        Assert.Equal(block.glyphs.Select(glyph => glyph.cluster).Order(), block.glyphs.OrderBy(glyph => glyph.x).Select(glyph => glyph.cluster));
    }

    [Theory]
    [InlineData("Play", 300, 60, 1)]
    [InlineData("Geschwindigkeitsbegrenzung der Computergegner", 200, 60, 0)]
    [InlineData("Geschwindigkeitsbegrenzung", 120, 80, 2)]
    [InlineData("Geschwindigkeitsbegrenzung", 60, 40, 0)]
    [InlineData("المستقبلية", 40, 80, 0)]
    [InlineData("Benachrichtigungseinstellungen für Freundschaftsanfragen und Mehrspielerpartien ändern", 220, 100, 0)]
    [InlineData("コンピューターとすぐに遊ぶ、設定を変更", 200, 60, 2)]
    public void textsStayInTheirBox(string text, float width, float height, int lines)
    {
        TextBlock block = lay(text, new Vector2(width, height));

        // One pixel of tolerance on both sides leaves room for rounding.
        Assert.All(block.glyphs, glyph => Assert.InRange(glyph.x, -1, width + 1));
        Assert.All(block.glyphs, glyph => Assert.InRange(glyph.x + glyph.advance, -1, width + 1));
        // Only a text on a single line may be higher than its box.
        Assert.True(block.height <= height || block.lineCount == 1);
        // In the data 0 stands for any number of lines.
        Assert.True(lines == 0 || lines == block.lineCount, $"{block.lineCount} lines");
        // Wrapping and shrinking must neither lose a letter nor add a glyph; spaces are left out
        // of the count.
        Assert.Equal(text.Count(character => character != ' '), block.glyphs.Count(glyph => text[glyph.cluster] != ' '));
    }

    [Fact]
    public void whatFitsKeepsItsSizeAndTheRestShrinksBeforeItWraps()
    {
        Assert.Equal(26 * Theme.unit, lay("Play", new Vector2(300, 60)).size);

        float needed = lay("Play against others", new Vector2(1000, 60)).width;
        // With 85 % of the needed width the size should fall to about 0.85 * 26 = 22.1, which is
        // inside the range below.
        TextBlock shrunk = lay("Play against others", new Vector2(needed * 0.85f, 60));

        Assert.Equal(1, shrunk.lineCount);
        Assert.InRange(shrunk.size, 20 * Theme.unit, 25 * Theme.unit);
    }

    [Fact]
    public void noWordStandsAloneBelowAFullLine()
    {
        const string text = "Play against other people here";
        float widest = lay(text, new Vector2(2000, 400)).width;

        // At 90 % of its full width the text needs two lines. Filling the first one would leave
        // "here" alone on the second, so the words must be shared out, which makes the block
        // clearly narrower than the box.
        TextBlock block = new FittedText().get(text, PLAIN with { wraps = true }, new Vector2(widest * 0.9f, 400), TextAlign.CENTER);

        Assert.Equal(2, block.lineCount);
        Assert.InRange(block.width, widest * 0.45f, widest * 0.7f);
        // a frame around it is no wider
        Assert.Equal(block.width, FittedText.neededSize(text, PLAIN, widest * 0.9f, TextAlign.CENTER).X, 1f);
    }

    [Theory]
    [InlineData("fr", "Belle partie !")]
    [InlineData("ja", "楽しい?")]
    [InlineData("ja", "新しいミッション")]
    [InlineData("ja", "カードを5枚")]
    public void noLineBeginsWithTheEndOfAWordOrSentence(string language, string text)
    {
        TextDirection.language = language;

        List<Word> words = new ShapedText(text, false).paragraphs[0];

        // A word that ends one character before the end of the text and allows a break would put
        // that last character alone on a new line. The last word is skipped, as nothing follows
        // it.
        Assert.DoesNotContain(words.SkipLast(1), word => word.mayBreakAfter && word.start + word.length == text.Length - 1);
    }

    [Fact]
    public void aPathInArabicBeginsWithItsSlash()
    {
        TextDirection.language = "ar";
        // U+200E is the invisible left-to-right mark. Without it the slash would take the
        // direction of the Arabic before it and stand to the right of "home".
        const string text = "الصورة: \u200E/home/a.png";

        TextBlock block = lay(text, new Vector2(600, 60));

        Assert.True(at(block, text.IndexOf('/')) < at(block, text.IndexOf('h')));
    }

    [Fact]
    public void textsCanBePaintedOnManyThreadsAtOnce()
    {
        using var alone = paint("العب 12 ゲーム Play");
        SKBitmap[] together = new SKBitmap[64];

        Parallel.For(0, together.Length, index => together[index] = paint("العب 12 ゲーム Play"));

        // Empty pictures would also equal each other, so the one to compare with must hold some
        // paint.
        Assert.Contains(alone.Bytes, part => part != 0);
        Assert.All(together, picture => Assert.Equal(alone.Bytes, picture.Bytes));
    }

    private static SKBitmap paint(string text)
    {
        // The caller owns the picture; only the canvas is disposed here.
        var picture = new SKBitmap(300, 50);
        using var canvas = new SKCanvas(picture);
        TextPainter.draw(canvas, text, 150, 25, 30, SKColors.White, true, SKColors.Black, 2, 2);
        return picture;
    }

    private static TextBlock lay(string text, Vector2 box) => new FittedText().get(text, PLAIN, box);

    private static float at(TextBlock block, int cluster) => block.glyphs.Find(glyph => glyph.cluster == cluster).x;
}
