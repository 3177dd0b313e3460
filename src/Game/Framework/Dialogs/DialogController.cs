using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

/// <summary>
/// Shows dialogs over all screens, on two layers, each over a dimmed blind. The back key goes to the newest dialog; no
/// screen gets it while there is one.
/// </summary>
public sealed partial class DialogController : Module
{
    public const int LAYER_COUNT = 2;

    // Newest last, whatever the layer.
    private static readonly List<Window> dialog_list = [];
    private static readonly View?[] layers = new View?[LAYER_COUNT];

    private static bool isCancelFrame;

    /// <summary>What all dialogs sound like. They are silent until somebody says it.</summary>
    public static DialogSounds Sounds { get; set; } = new();

    /// <summary>Makes a dialog that is still hidden; its maker fills it and calls Show.</summary>
    public static T CreateDialog<T>() where T : IDialog, new()
    {
        var dialog = new T();
        var window = new Window(dialog);
        LayerOf(dialog.GetLayer()).AddView(window);
        dialog_list.Add(window);
        // The touch that opened the dialog must not act on it.
        Controls.Clear();
        return dialog;
    }

    [Vocabulary]
    public static Dialog CreateDialog() => CreateDialog<Dialog>();

    public static T ShowDialog<T>() where T : IDialog, new()
    {
        var dialog = CreateDialog<T>();
        dialog.Show();
        Controls.Clear();
        return dialog;
    }

    /// <summary>Tells the player something, with one button.</summary>
    public static AlertDialog ShowAlert(string title, string message, Action? onClose = null)
    {
        var alert = ShowDialog<AlertDialog>();
        alert.SetTitle(title);
        alert.SetMessage(message);
        alert.SetOnCloseListener(onClose);
        return alert;
    }

    /// <summary>The same for an error, above all other dialogs.</summary>
    public static ErrorDialog ShowError(string message, Action? onClose = null)
    {
        var error = ShowDialog<ErrorDialog>();
        error.SetMessage(message);
        error.SetOnCloseListener(onClose);
        return error;
    }

    /// <summary>Tells of an error after which the player tries again or returns to the title.</summary>
    public static void ShowRetry(string message, Action retry, string? title = null)
    {
        var error = CreateDialog<ErrorDialog>();
        error.SetMessage(message);
        if (title is not null)
        {
            error.SetTitle(title);
        }

        error.SetPositiveButton("リトライ", retry);
        error.SetNegativeButton(null, GoToTitle);
        error.SetOnCancelListener(GoToTitle);
        error.Show();

        static void GoToTitle() => SceneBase.StartNewScene("Title");
    }

    /// <summary>True while there is a dialog, and for the rest of the frame in which the back key cancelled one.</summary>
    public static bool IsShow() => isCancelFrame || dialog_list.Count > 0;

    /// <summary>Ends every dialog without telling anyone.</summary>
    public static void CloseDialogAll()
    {
        for (var i = dialog_list.Count - 1; i >= 0; i--)
        {
            dialog_list[i].Destroy();
        }

        dialog_list.Clear();
    }

    public static void SetLayer(IDialog dialog, int layer)
    {
        if (dialog_list.Find(window => window.Dialog == dialog) is { } window)
        {
            window.SetParent((View?)null, false);
            LayerOf(layer).AddView(window);
        }
    }

    public static new void Reset()
    {
        dialog_list.Clear();
        Array.Clear(layers);
        isCancelFrame = false;
        Sounds = new();
    }

    protected override void OnStart()
    {
        layers[0] = Need<View>("Dialog");
        layers[1] = Need<View>("Error");
        base.OnStart();
    }

    protected override void OnFrame()
    {
        isCancelFrame = false;
        if (Controls.WasReleased(Key.Escape) && dialog_list is [.., var newest] && newest.Dialog.IsCancelable())
        {
            newest.Dialog.Cancel();
            isCancelFrame = true;
        }

        for (var i = dialog_list.Count - 1; i >= 0; i--)
        {
            if (!dialog_list[i].Dialog.IsShow())
            {
                dialog_list[i].End();
                dialog_list.RemoveAt(i);
            }
        }
    }

    private static View LayerOf(int layer) =>
        layers[layer - 1] ?? throw new InvalidOperationException("There are no dialogs before the modules have started.");
}
