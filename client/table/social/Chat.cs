namespace client;

/// <summary>What can be said with one press, by the code that tables are told.</summary>
public static class Chat
{
    public static readonly string[] chatMessages =
    [
        "chat.hello", "chat.good_luck", "chat.ooops_sorry", "chat.thanks", "chat.aargh", "chat.oh_no", "chat.good_game",
        "chat.well_played", "chat.play_fast", "chat.victory_is_mine",
    ];
}
