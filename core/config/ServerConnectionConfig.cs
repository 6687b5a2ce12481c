/*
 * Holds one server's address and port, empty and 0 until set.
 */
namespace core;

public class ServerConnectionConfig
{
    public string address { get; set; } = "";
    public int port { get; set; }
}
