namespace core;

/// <summary>A user's membership of one table.</summary>
public class GameUser(User user)
{
    public User user { get; } = user;
    public long joined { get; set; }

    /// <summary>May start, stop and configure the table.</summary>
    public bool isOperator { get; set; }

    /// <summary>-1 while he only watches.</summary>
    public int seatOnPlace { get; set; } = -1;

    public int id() => user.id;

    public ClientUser createClientUser() => new()
    {
        id = user.id, uuid = user.uuid, name = user.name, rating = user.rating, imageId = user.imageId, frame = user.frame,
        animal = user.animal, seatOnPlace = seatOnPlace, isOperator = isOperator,
    };
}
