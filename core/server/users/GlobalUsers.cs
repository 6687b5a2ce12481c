/*
 * Keeps one User per connection id in a dictionary that is touched only under its own lock, so
 * several threads may call in.
 */
namespace core;

/// <summary>All connected clients by connection id.</summary>
public class GlobalUsers
{
    private readonly Dictionary<int, User> users = [];

    public void addUser(int id)
    {
        lock (users)
        {
            // An id already present gets a fresh User, and the earlier record is dropped.
            users[id] = new User(id);
        }
    }

    public User? findUser(int id)
    {
        lock (users)
        {
            return users.GetValueOrDefault(id);
        }
    }

    public void removeUser(int id)
    {
        lock (users)
        {
            users.Remove(id);
        }
    }
}
