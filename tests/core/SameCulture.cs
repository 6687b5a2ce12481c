using System.Globalization;
using System.Runtime.CompilerServices;

namespace tests;

/// <summary>Numbers and texts are the same on every machine, as in the program itself; its language is English.</summary>
internal static class SameCulture
{
    [ModuleInitializer]
    internal static void set() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
}
