namespace Qor;

/// <summary>A machine whose states its user need not know.</summary>
public interface IStateMachine
{
    /// <summary>For whoever waits on the machine; it never sets this itself.</summary>
    bool IsEnd { get; set; }

    /// <summary>Stepped after the current state, and dropped with it.</summary>
    IStateMachine? Child { get; set; }

    IEnumerator Wait();
    void Update();
    void Next(string keyName);
    void ReserveNext(string keyName);
}
