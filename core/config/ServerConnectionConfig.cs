namespace core;

public class ServerConnectionConfig
{
    public string name { get; set; } = "";
    public bool isInternal { get; set; }
    public string address { get; set; } = "";
    public int port { get; set; }
}
