/*
 * Lists the rising colours and sends the new levels once the player agrees. SetParameters must run
 * before an answer can be given, since it stores the levels and the callback. Ok, Cancel and the
 * back key all go through Decide, which accepts one answer and refuses the rest.
 */
namespace Veylorn;

/// <summary>Lists the colours that are about to rise, and asks the server to raise them.</summary>
public sealed class GroupExpansionBuildupConfirmDialog : DialogBase
{
    [Ui] Label _titleLabel;
    [Ui] Grid _confirmInkBarGrid;

    readonly List<GroupExpansionCheckBuildupItem> _buildupItems = [];
    PassParam[] _colours = [];
    Action<DP_RESULT>? _actionLvUp;
    int _srcCharaId;
    bool _isDecided;

    public static GroupExpansionBuildupConfirmDialog? Create(SceneObject? parent) =>
        Create<GroupExpansionBuildupConfirmDialog>("2D/Prefab/Biographies/GroupExpansion_BuildupConfirmDialog", parent);

    public void SetParameters(charaParameter chara, PassParam[] colours, Action<DP_RESULT> actionLvUp)
    {
        (_srcCharaId, _colours, _actionLvUp) = (DataManager.chara.getSrcOrOwnCharaId(chara.cid), colours, actionLvUp);
        _titleLabel.Text = chara.name + "確定要對列傳進行記述嗎？";
        BringIn();
        // Filters the display only. With 3 to 5 and 2 to 2 there is one line, yet Ok sends both 5
        // and 2, in the order of the array.
        var rising = Array.FindAll(colours, colour => colour.BeforeLv < colour.AfterLv);
        _buildupItems.Resize(rising.Length, "2D/Prefab/Biographies/GroupExpansion_CheckBuildupItem", _confirmInkBarGrid.Object);
        foreach (var (line, colour) in _buildupItems.Zip(rising))
            line.SetParameters(colour);
        _confirmInkBarGrid.Reposition();
    }

    protected override void Ok()
    {
        // The object has to outlive the dismissal, because the server's answer still needs it; the
        // answer then destroys it.
        if (!Decide(destroy: false))
            return;
        Sfx.Play("SE_FIX");
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.BuildupCharaGroupExpansion(result =>
        {
            // Comes before the check below, so the icon goes away even if the dialog is already
            // gone.
            SequenceManager.ShowProgressIcon(false);
            if (!this)
                return;
            _actionLvUp?.Invoke(result);
            Object.Destroy();
        }, _srcCharaId, [.. _colours.Select(colour => colour.AfterLv)]);
    }

    protected override void Cancel()
    {
        if (Decide(destroy: true))
            Sfx.Play("SE_CANCEL");
    }

    protected override bool TakesBackKey => IsOpen();
    protected override void OnBackKey() => Decide(destroy: true);

    bool Decide(bool destroy)
    {
        if (_isDecided || IsPlayingTween)
            return false;
        Dismiss(destroy);
        return _isDecided = true;
    }
}
