namespace client;

/// <summary>Every text that a player reads, by its key.</summary>
public static class Loc
{
    private static GlobalLocalization? localization;
    private static LanguageKeeper? keeper;

    public static void initialize(GlobalLocalization newLocalization, LanguageKeeper newKeeper) =>
        (localization, keeper) = (newLocalization, newKeeper);

    public static string t(string key, params object?[] placeholders) => localization?.t(key, placeholders) ?? key;

    /// <summary>"Rating: 375", with the colon of the language.</summary>
    public static string labelled(string key, object value) => t("common.labelled", t(key), value);

    public static void setLanguage(string code) => keeper?.setLanguage(code);

    /// <summary>The language's own name.</summary>
    public static string currentLanguage() => t("common." + keeper?.langStr());
}
