/*
 * Looks texts up by a path without extension and expects null when the folder or the name does not
 * match.
 */
using app;
using Xunit;

namespace tests;

public class ResourceTextsTests
{
    [Theory]
    [InlineData("configs/local_server", true)]
    [InlineData("configs/local", false)]
    [InlineData("nowhere/local_server", false)]
    public void findsATextByItsPathWithoutExtension(string path, bool isThere) =>
        Assert.Equal(isThere, new ResourceTexts().load(path) != null);
}
