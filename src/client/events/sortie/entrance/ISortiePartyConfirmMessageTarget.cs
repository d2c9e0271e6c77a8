namespace Veylorn;

/// <summary>Hears the switch button on the sortie's edge.</summary>
public interface ISortiePartyConfirmMessageTarget
{
    void ProcessOnSwitchState();
}
