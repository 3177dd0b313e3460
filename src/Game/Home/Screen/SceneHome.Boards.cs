using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

// Each time that home comes to the front, a chain of boards runs: every step begins when the one before has closed.
public sealed partial class SceneHome
{
    private const int LoginBonusWait = 1000;

    private static bool showNoticeBoards;
    private static bool showInformationBoard;

    private int missionAchieved;
    private bool isShowBoards;
    private bool _isAchievementOpen;
    private int _visit;

    /// <summary>Set when several packs were bought for crystals at once: a good moment to ask for a review.</summary>
    public static bool buy10NumBooster { get; set; }

    public static new void Reset()
    {
        showNoticeBoards = false;
        showInformationBoard = false;
        buy10NumBooster = false;
    }

    private static void ShowNotice(string? page, Action? onClose)
    {
        if (page is not null && WebDialog.ShowPage(page, "お知らせ") is { } dialog)
        {
            dialog.SetOnCloseListener(onClose);
        }
        else
        {
            onClose?.Invoke();
        }
    }

    /// <summary>A step that is left out when the player has gone on to another screen: coming back starts the chain anew.</summary>
    private Action WhileInFront(Action step)
    {
        var visit = _visit;
        return () =>
        {
            if (visit == _visit && !IsDestroyed && !IsFinishing())
            {
                step();
            }
        };
    }

    private void BeginVisit()
    {
        var fill = WhileInFront(() =>
        {
            ShowWallpaper();
            SetIcons();
        });
        var chain = WhileInFront(() => SetNewContents(WhileInFront(ShowNotices)));
        // Missions are achieved, presents sent and friends won anywhere in the game, and only the server knows of all.
        UserMissionData.ClearCache();
        UserBadgeData.ClearCache();
        FriendListBase.ClearCache();
        UserData.Load(() => UserData.GetLoginBonus(() => UserCardData.Load(() =>
        {
            fill();
            UserMissionData.Load(() => UserBadgeData.Load(() => Loading.StopLoading(chain)));
        })));
    }

    private void ShowNotices()
    {
        if (showNoticeBoards)
        {
            ShowLoginBonus();
            return;
        }

        showNoticeBoards = true;
        InformationData.Load(WhileInFront(NoticeStamp.IsDue(ApiRequest.GetServerTime()) ? () => ShowNoticeBoard(0) : ShowLoginBonus));
    }

    private void ShowNoticeBoard(int index)
    {
        if (InformationData.GetAt(index) is { } notice)
        {
            ShowNotice(notice.isInformation && showInformationBoard ? null : notice.url, WhileInFront(() => ShowNoticeBoard(index + 1)));
            return;
        }

        NoticeStamp.Set(ApiRequest.GetServerTime());
        ShowLoginBonus();
    }

    private void ShowLoginBonus()
    {
        if (UserData.GetLoginBonus().Count == 0)
        {
            ShowTournamentResults();
            return;
        }

        var boards = WhileInFront(() => LoginBonusController.Start(WhileInFront(ShowTournamentResults)));
        Loading.StartLoading(false);
        Runnable.Delay(() => Loading.StopLoading(boards), LoginBonusWait);
    }

    private void ShowTournamentResults() => UserLoginBonus.Load(WhileInFront(() =>
    {
        if (UserLoginBonus.PopTournamentResult() is not { } result)
        {
            ShowTutorialBoard();
            return;
        }

        var dialog = DialogController.CreateDialog<TournamentResultDialog>();
        dialog.SetResult(result);
        dialog.SetOnCloseListener(WhileInFront(ShowTournamentResults));
        dialog.Show();
    }));

    private void ShowTutorialBoard()
    {
        var review = WhileInFront(ShowReviewBoard);
        var ranks = WhileInFront(() =>
        {
            if (UserQuestData.IsComplete(DefineData.GetInt("SHOW_RANK_TUTORIAL")))
            {
                Tutorial.Trigger(TutorialData.ID_PVP_RANK, _ => review());
            }
            else
            {
                review();
            }
        });
        Tutorial.Trigger(TutorialData.ID_HOME_GACHA, isShow =>
        {
            if (isShow)
            {
                HomeUI.ShowForceGachaBadge();
            }

            // Which quests are cleared matters only to a player who has not had the lecture.
            if (UserData.IsCompleteTutorial(TutorialData.ID_PVP_RANK))
            {
                review();
            }
            else
            {
                UserQuestData.Load(ranks);
            }
        });
    }

    private void ShowReviewBoard()
    {
        if (!buy10NumBooster || UserData.IsCompleteTutorial(TutorialData.ID_REVIEW))
        {
            ShowAchievementMessage();
            return;
        }

        UserData.CompleteTutorial(TutorialData.ID_REVIEW, WhileInFront(() =>
        {
            var dialog = DialogController.CreateDialog<ReviewDialog>();
            dialog.SetOnInquiryClickListener(() => StartScene("scene/ContactUs", null, 0));
            dialog.SetOnEndListener(WhileInFront(ShowAchievementMessage));
            dialog.Show();
        }));
    }

    private void ShowAchievementMessage()
    {
        // The first call comes with the badges of the first visit; the note waits for the end of the chain.
        if (++missionAchieved == 1)
        {
            return;
        }

        isShowBoards = true;
        if (_isAchievementOpen || !UserBadgeData.isShowIgnoreForce(UserBadgeData.HOME_MISSION))
        {
            return;
        }

        _isAchievementOpen = true;
        var board = DialogController.CreateDialog<MissionAchievedBoard>();
        board.SetOnMissionClickListener(() =>
        {
            _buttons[UserBadgeData.HOME_MISSION].dropBadge();
            StartScene("scene/Mission", null, 0);
        });
        board.SetOnCloseListener(() =>
        {
            _isAchievementOpen = false;
            if (!board.isOK)
            {
                TouchBadge(UserBadgeData.HOME_MISSION);
            }
        });
        board.Show("ミッション");
    }
}
