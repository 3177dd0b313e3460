using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Explains a feature the first time the player meets it: a title card, then illustrated pages.</summary>
public static class Tutorial
{
    // The lectures shown since the player signed in.
    private static readonly List<int> showFlags = [];

    /// <summary>True once a lecture has been read and the server knows it; false at once for one that counts as seen.</summary>
    public delegate void OnComplete(bool isShow);

    public static bool Trigger(int id, OnComplete? callback) => Trigger(id, false, callback);

    /// <summary>Shows a lecture unless it counts as seen, and tells whether it did.</summary>
    public static bool Trigger(int id, bool isTutorial, OnComplete? callback)
    {
        if (IsClear(id, isTutorial))
        {
            callback?.Invoke(false);
            return false;
        }

        Remember(id);
        DialogController.CreateDialog<TutorialTitle>().Show(id, () =>
        {
            var pages = DialogController.CreateDialog<TutorialDialog>();
            pages.SetOnCloseListener(() => UserData.CompleteTutorial(id, () => callback?.Invoke(true)));
            pages.Show(id);
        });
        return true;
    }

    /// <summary>The scripted tutorial repeats its lectures after each sign-in, whatever the server has on record.</summary>
    public static bool IsClear(int id, bool isTutorial) => showFlags.Contains(id) || (!isTutorial && UserData.IsCompleteTutorial(id));

    public static void Reset()
    {
        showFlags.Clear();
        UserStores.CachesCleared -= Reset;
    }

    private static void Remember(int id)
    {
        if (showFlags.Count == 0)
        {
            UserStores.CachesCleared += Reset;
        }

        showFlags.Add(id);
    }
}
