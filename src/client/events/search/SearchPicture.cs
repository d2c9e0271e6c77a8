namespace Veylorn;

/// <summary>A search at a glance: its character before its area, with the area's name and icon and the mark of a favoured one.</summary>
public sealed class SearchPicture : Component
{
    [Ui] Picture _areaBG, _areaIcon, _charaIcon;
    [Ui] Label _areaName;
    [Ui] SceneObject _nullSuccessUp;

    public void Show(SearchMaterialList search, PanelSearchCharaModel model)
    {
        var area = SearchUtil.Store.GetCurrentAreaData(search.location);
        _areaBG.ShowAreaGround(area);
        _areaIcon.ShowAreaIcon(area);
        (_areaName.Text, _charaIcon.Texture, _nullSuccessUp.Active) = (area?.name ?? "", model.RenderTex, search.pickup);
    }
}
