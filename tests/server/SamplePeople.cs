using core;

namespace tests;

/// <summary>People who don't exist. Some have names that a message or a layout could stumble over.</summary>
public static class SamplePeople
{
    public static readonly ClientUser[] ALL =
    [
        person("Ada", "avatar_2", 1610), person("Bob", "avatar_5", 1280), person("María José", "character_3", 990),
        person("Wolfgang Amadeus von und zu Hohenstein", "avatar_9", 2050), person("مريم", "character_6", 1420),
        person("{0} <b>x</b>", "no such picture", 700), person("さくら", "avatar_12", 1150), person("Дмитрий", "character_8", 1330),
        person("", "", 0),
    ];

    private static ClientUser person(string name, string picture, int rating) =>
        new() { name = name, uuid = "sample " + name.Length + picture, imageId = picture, rating = rating, frame = "3" };
}
