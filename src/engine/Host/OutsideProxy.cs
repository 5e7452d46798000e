using System.Net;

namespace Engine;

/// <summary>The user's proxy, for other machines only: what runs on this one is reached directly, whatever exceptions the user has listed.</summary>
public sealed class OutsideProxy : IWebProxy
{
    public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}
