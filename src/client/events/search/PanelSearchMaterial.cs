/*
 * Shows the search slots and leads a tap on one to the step its state calls for. SelectSlot sends
 * a free slot to the choice of an area and then to the details, a running one straight to the
 * details, and a finished one through CheckPresentBox to GetResultData. That asks the server for
 * the result and opens the result and reward windows in turn, after which the scene reloads. The
 * windows opened here hang on _nullWindow, and the state of the slots is read from the shared
 * store.
 */
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>The three slots. A tap on one leads to its next step: an area, the details, or the result.</summary>
[Unbuilt("the walking models (faces stand for them), the mascot's cut-in, and the home panel")]
public sealed class PanelSearchMaterial : Component
{
    /// <summary>
    /// When the reward window closes with this code, the details of the same slot and area open
    /// again after the reload.
    /// </summary>
    const int PickUpChanged = 2311;

    [Ui] SearchListItem[] _searchList;
    [Ui] Label _message;
    [Ui] Picture _searchCharacter;
    [Ui] SceneObject _eventIcon;
    SeqSearchMaterial _scene = null!;
    SceneObject _nullWindow = null!;

    /// <summary>
    /// Must run before a slot can be tapped, since both fields are null until then.
    /// </summary>
    public void Initialize(SeqSearchMaterial scene, SceneObject windows) => (_scene, _nullWindow) = (scene, windows);

    public void ShowSlots()
    {
        // Picture and text are taken from the store as a pair. If either is empty, both fall back
        // to the defaults, so a text never appears beside the wrong picture.
        var banner = Store._chara is { file.Length: > 0, text.Length: > 0 } sent ? sent : null;
        _message.Text = banner?.text ?? "記得選擇\n探索區域\n跟角色喔！";
        _searchCharacter.LoadTextureFromBundle("Trimmed_WholeLong", banner?.file ?? "cha_2d_wholeLong_SearchMaterial");
        _eventIcon.Active = Store.IsEventOpen();
        // Slot numbers start at 1: the row at index 0 shows explorer 1.
        foreach (var (index, row) in _searchList.Index())
            row.SetSearchInfo(index + 1, SelectSlot);
    }

    /// <summary>
    /// Looks the slot up again at the tap instead of trusting what the row displays. For a free
    /// slot, -1 opens the list with no area chosen.
    /// </summary>
    void SelectSlot(int explorerId)
    {
        if (Store.GetSearchList(explorerId) is not { } search)
            PanelSelectSearchArea.Open(_nullWindow, -1, areaId => OpenDetail(explorerId, areaId));
        else if (Remaining(search) > 0)
            OpenDetail(explorerId, search.location);
        else
            CheckPresentBox(_nullWindow, () => GetResultData(explorerId));
    }

    /// <summary>
    /// Calls goOn at once while the box has room. Otherwise goOn waits for a yes to the warning,
    /// and a no ends the matter. The detail window uses it too, before a stone is spent.
    /// </summary>
    public static void CheckPresentBox(SceneObject parent, Action goOn)
    {
        const PresentCommonUtil.CheckBoxSizeType Kind = PresentCommonUtil.CheckBoxSizeType.Before_SearchMaterial;
        if (!PresentCommonUtil.IsCloseToBoxSizeLimit(Kind))
        {
            goOn();
            return;
        }
        PresentCommonUtil.ShowBoxOverflowWarning(yes =>
        {
            Play(yes ? "SE_FIX" : "SE_CANCEL");
            if (yes)
                goOn();
        }, Kind, parent, overWebWindow: false);
    }

    void OpenDetail(int explorerId, int areaId) => PanelSearchDetail.Open(_nullWindow, _scene, explorerId, areaId, () => GetResultData(explorerId));

    void GetResultData(int explorerId)
    {
        // Without a search in this slot there is nothing to collect, so the list is fetched anew.
        if (Store.GetSearchList(explorerId) is not { } search)
        {
            _scene.Reload();
            return;
        }
        // The search is handed to the store before the request goes out. The local stays in use
        // after the answer, when its location may be needed to reopen the details.
        Store.SetLastSearchData(search);
        this.Request(answer => DataManager.accessor.searchResult(answer, explorerId), result =>
        {
            if (result != DP_RESULT.OK)
                ShowError((int)result switch
                {
                    2301 => "無法領取報酬。\n請重新再選擇一次。",
                    2302 => "探索尚未結束。\n請重新再選擇一次。",
                    _ => "發生錯誤。",
                }, () => _scene.Reload());
            else if (Store.getResultType() == 0)
                PanelCommonDialog.Ask(_nullWindow, "沒有發現任何東西。", _ => _scene.Reload());
            else
                PanelSearchResult.Open(_nullWindow, () => PanelSearchRewardWindow.Open(_nullWindow, code =>
                    _scene.Reload((int)code == PickUpChanged ? () => OpenDetail(explorerId, search.location) : null)));
            // Runs as soon as the dialog or window above has been opened, without waiting for it
            // to close, so the rows behind it are redrawn from the store.
            ShowSlots();
        });
    }
}
