namespace ClientTests;

/// <summary>The kinds of connections.</summary>
public enum Carrier
{
    WebSocket, Tcp, Http
}
