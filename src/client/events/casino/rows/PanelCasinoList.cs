/*
 * Builds one row per casino race under a grid and passes a chosen race on to the owner kept by
 * Initialize.
 */
namespace Veylorn;

/// <summary>The tournaments of the race. Its owner hears "SelectCasino" with the one that was tapped.</summary>
public sealed class PanelCasinoList : Component
{
    [Ui] Grid _tableQuestHeaderItem;

    SceneObject? _owner;

    public void Initialize(SceneObject owner, CasinoRaceData[]? list, MapTextureManager texManager)
    {
        _owner = owner;
        CreateList(list, texManager);
    }

    void CreateList(CasinoRaceData[]? list, MapTextureManager texManager)
    {
        foreach (var (index, race) in (list ?? []).Index())
        {
            var row = Resources.Instantiate<CasinoListItem>("2D/Prefab/NetEvent/Casino/CasinoListItem", _tableQuestHeaderItem.Object)!;
            // The padded index keeps the names in list order when sorted as text: 009 comes before
            // 010.
            row.Object.Name = $"{index:D3}_CasinoListItem";
            row.InitCasinoItem(texManager, Object, race);
        }
        // The grid is laid out once, after the last row exists. A null list gives no rows.
        _tableQuestHeaderItem.Reposition();
    }

    void SelectCasino(CasinoRaceData race) => _owner?.Send("SelectCasino", race);
}
