namespace Veylorn;

/// <summary>A line of the book's characters; the first of a home bears its name.</summary>
public sealed class ArcanaScenarioLine : Component
{
    public const int Columns = 3;

    [Ui(Optional = true)] Label? _homeName;
    [Ui] List<ArcanaScenarioListItem> _items = [];

    public void Show(string homeName, charaParameter[] charas, CardResourceManager pictures, Action<int> select)
    {
        _homeName?.Text = homeName;
        foreach (var (slot, item) in _items.Index())
        {
            item.Object.Active = slot < charas.Length;
            if (item.Object.Active)
                item.SetCharaInfo(charas[slot].cid, pictures, select);
        }
    }
}
