namespace Veylorn;

/// <summary>Hears the moment at which a sortie's grade lands.</summary>
public interface ISortieResultMessageTarget
{
    void ProcessOnShake();
}
