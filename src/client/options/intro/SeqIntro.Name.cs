/*
 * Handles the name entry within the intro's dialog script. The script calls SequenceCommand, which
 * shows a notice, opens the name field or registers a name without asking. A typed name is
 * converted, checked and confirmed before Register sends it, and a refusal leads back to
 * OfferName. After the server's OK, Register ends the background download and resumes the script.
 */
namespace Veylorn;

// The player's name, which is also the hero's.
public sealed partial class SeqIntro
{
    const string DefaultName = "主角";
    const int LongestName = 6;

    static readonly string[] _randomNames =
    [
        "阿倫", "威利斯", "艾麗兒", "卡利克", "基爾", "克裡夫", "幸", "西利露", "史坦", "塞多爾", "戴爾", "托利斯", "響", "佛雷得", "三春", "艾倫", "勇", "雷夫", "利特", "雷溫",
    ];

    [Ui] SceneObject _nullTxtInput;
    [Ui] Button _selectRandomName, _decideName;
    [Ui] InputField _inputName;

    string _tmpName = "";
    /// <summary>
    /// Counted from zero, so the first name offered is "艾倫".
    /// </summary>
    int _randomNameIdx = 15;

    /// <summary>Sent by the script.</summary>
    void SequenceCommand(string command)
    {
        switch (command)
        {
            case "ShowCommonDialog":
                ShowDialog("■關於名字■", "名字輸入6個字以內。\n\n名字在新手教學結束後\n可隨時從選單中變更", _ => _tutorialDialog.ResumeTutorialEvent());
                break;
            case "ShowNameDialog":
                OfferName();
                break;
            // Takes the name at the current index, which is "艾倫" unless the player has moved on in
            // the list.
            case "SetName":
                Register(_randomNames[_randomNameIdx]);
                break;
            case "HidePanel":
                _tutorialDialog.HidePanel();
                break;
        }
    }

    void OfferName()
    {
        // The remembered text is set along with the field, so OnCancel returns to the offered
        // name.
        _inputName.Value = _tmpName = _randomNames[_randomNameIdx];
        _nullTxtInput.Active = true;
        EnableButtons(true);
    }

    void EnableButtons(bool enable) => _selectRandomName.IsEnabled = _decideName.IsEnabled = enable;

    void SelectRandom()
    {
        Sfx.Play("SE_TOUCH");
        // Walks through the list in order and wraps around: 15 leads to 16, and 19 back to 0.
        _randomNameIdx = (_randomNameIdx + 1) % _randomNames.Length;
        OfferName();
    }

    /// <summary>
    /// An empty entry becomes DefaultName, and that is also what OnCancel then brings back.
    /// </summary>
    void OnSubmitName() => _inputName.Value = _tmpName = _inputName.Value == "" ? DefaultName : _inputName.Value.ToZenkaku()!;

    void OnCancel() => _inputName.Value = _tmpName;

    void DecideInput()
    {
        Sfx.Play("SE_FIX");
        // Both buttons stay off while a dialog is open. A "no" turns them on directly, a refusal
        // through OfferName.
        EnableButtons(false);
        var name = _inputName.Value = _inputName.Value.ToZenkaku()!;
        if (name.Trim(' ', '　') == "" || name.Length > LongestName)
        {
            RefuseName();
            return;
        }
        ShowDialog("", $"玩家名稱\n「{name}」這樣\n可以嗎？", yes =>
        {
            if (yes)
                Register(name);
            else
                EnableButtons(true);
        }, "是", "不是");
    }

    /// <summary>
    /// OfferName puts the list's current name in place of the refused text.
    /// </summary>
    void RefuseName() => ShowDialog("", "輸入的名字無法使用。\n※名字最多6個字。不能使用圖文字或\n特殊文字。", _ => OfferName());

    void Register(string name)
    {
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.proceedTutorialWithName(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // The scene may have gone while the server worked; the icon is cleared before this
            // test, as it does not belong to the scene.
            if (!this)
                return;
            if (result != DP_RESULT.OK)
            {
                RefuseName();
                return;
            }
            // What has not arrived by now is fetched when it is needed.
            Bundles.CancelRequestAll();
            EndDownload();
            _nullTxtInput.Active = false;
            // The dialog gets the name before the script goes on, so that the lines that follow
            // can use it.
            _tutorialDialog.SetPlayerName();
            _tutorialDialog.ResumeTutorialEvent();
        }, (int)TutorialManager.TutorialStep.UserNameEntry, name, name);
    }
}
