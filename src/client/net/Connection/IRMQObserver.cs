namespace RMQ;

/// <summary>Wants to handle errors of the connection itself.</summary>
public interface IRMQObserver
{
    /// <param name="state">One of the IRMQ_STATE constants, from 5 upward.</param>
    /// <returns>True when nobody else needs to act.</returns>
    bool RMQStateError(int state);
}
