namespace Veylorn;

/// <summary>What is still to be found in an area.</summary>
public sealed class SearchRewardCheckDialog : SearchWindow
{
    [Ui] SearchRewardList _rewardList;

    int _areaId;

    public static void Open(SceneObject parent, int areaId) => Open<SearchRewardCheckDialog>("SearchRewardCheckDialog", parent)._areaId = areaId;

    protected override void TweenFinishOpen() => _rewardList.UpdateArea(_areaId);
    protected override void Cancel() => Leave("SE_TOUCH");
}
