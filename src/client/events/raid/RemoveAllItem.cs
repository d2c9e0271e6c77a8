namespace Veylorn;

/// <summary>The row that clears away the bosses of which nothing is left to collect.</summary>
public sealed class RemoveAllItem : Component
{
    SceneObject? _owner;

    public void Initialize(SceneObject owner) => _owner = owner;

    void OnTapRemoveAll()
    {
        Sfx.Play("SE_TOUCH");
        _owner?.Send("RemoveRaidInfo");
    }
}
