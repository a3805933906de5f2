namespace Ferrowind;

/// Something to do later, or by someone who need not know what it is.
public interface ICommand
{
    void Execute();
}
